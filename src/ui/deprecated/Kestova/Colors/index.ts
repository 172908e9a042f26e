/** The older colour tokens. New styles take `ZEP` of ui/theme. */
export * from '@/common/kestova/colors';
