#include "engine/draw/NewImage.h"

#include "engine/Standard.h"

cairo_surface_t* NewImage(int width, int height, cairo_format_t format) {
    constexpr size_t Large = 4 << 20; // often nearly empty: only what is drawn there takes memory then
    const int perRow = cairo_format_stride_for_width(format, width);
    if (width <= 0 || height <= 0 || perRow <= 0 || static_cast<size_t>(perRow) * static_cast<size_t>(height) > Large)
        return cairo_image_surface_create(format, width, height);
    static const cairo_user_data_key_t key{};
    const size_t size = static_cast<size_t>(perRow) * static_cast<size_t>(height);
    auto* const pixels = new uint8_t[size];
    cairo_surface_t* const image = cairo_image_surface_create_for_data(pixels, format, width, height, perRow);
    cairo_surface_set_user_data(image, &key, pixels, [](void* data) { delete[] static_cast<uint8_t*>(data); });
    cairo_t* const target = cairo_create(image);
    cairo_set_operator(target, CAIRO_OPERATOR_CLEAR); // the library also notes that nothing is there
    cairo_paint(target);
    cairo_destroy(target);
    return image;
}
