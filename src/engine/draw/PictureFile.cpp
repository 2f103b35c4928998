/*
 * Decodes PNG data into Cairo images and encodes them again as a smaller PNG or as a JPEG, all in
 * memory. Both conversions begin with ReadPng, which looks at the header before Cairo decodes
 * anything, and then paint the result into a new image with Redraw. Data that can't be read gives
 * null there, and an empty string from the conversions.
 */
#include "engine/draw/PictureFile.h"

#include "engine/draw/NewImage.h"
#include "engine/draw/Picture.h"

#include <cstdio>

#include <jpeglib.h>

namespace {
using Pixels = std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)>;

// Checks the size in the header before the pixels are read, so that a small file can't ask for gigabytes of memory.
bool HasSoundHeader(std::string_view data) {
    // The length is given because the text contains zero bytes, at which it would otherwise end.
    // The width follows at byte 16 and the height at 20.
    static constexpr std::string_view start("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
    constexpr size_t WidthAt = start.size(), HeightAt = WidthAt + 4, WholeHeader = 33;
    if (data.size() < WholeHeader || !data.starts_with(start)) return false;
    auto number = [&](size_t at) {
        uint32_t value = 0;
        // The highest byte comes first: 0, 0, 2, 128 gives 2 * 256 + 128 = 640. Without the cast,
        // a byte from 128 on could count as negative and spoil the higher bits.
        for (size_t i = 0; i < 4; ++i) value = value << 8 | static_cast<uint8_t>(data[at + i]);
        return value;
    };
    uint32_t width = number(WidthAt), height = number(HeightAt);
    return width > 0 && height > 0 && width <= Picture::LongestSide && height <= Picture::LongestSide;
}

cairo_status_t ReadSome(void* from, unsigned char* to, unsigned int length) {
    auto& rest = *static_cast<std::string_view*>(from);
    // A file that was cut off ends here with an error, before anything is read beyond its end.
    if (rest.size() < length) return CAIRO_STATUS_READ_ERROR;
    std::memcpy(to, rest.data(), length);
    rest.remove_prefix(length);
    return CAIRO_STATUS_SUCCESS;
}
cairo_status_t WriteSome(void* to, const unsigned char* data, unsigned int length) {
    static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(data), length);
    return CAIRO_STATUS_SUCCESS;
}

// The same pixels in another format, and so much larger or smaller.
Pixels Redraw(cairo_surface_t* pixels, cairo_format_t format, double scale) {
    // A very narrow picture keeps at least one pixel: 3 * 0.1 would round to 0, which is no usable
    // image.
    const auto side = [scale](int length) { return std::max(1, static_cast<int>(std::lround(length * scale))); };
    const int width = side(cairo_image_surface_get_width(pixels)),
              height = side(cairo_image_surface_get_height(pixels));
    Pixels drawn(NewImage(width, height, format), cairo_surface_destroy);
    cairo_t* cr = cairo_create(drawn.get());
    cairo_scale(cr, scale, scale);
    cairo_set_source_surface(cr, pixels, 0, 0);
    cairo_paint(cr);
    cairo_destroy(cr);
    // Whoever reads the bytes directly, as ToJpg does, needs all drawing to be finished.
    cairo_surface_flush(drawn.get());
    return drawn;
}
} // namespace

cairo_surface_t* PictureFile::ReadPng(std::string_view data) {
    if (!HasSoundHeader(data)) return nullptr;
    cairo_surface_t* pixels = cairo_image_surface_create_from_png_stream(ReadSome, &data);
    // Cairo reports failure through the status of a surface, not through null, and that surface
    // has to be destroyed as well.
    if (cairo_surface_status(pixels) == CAIRO_STATUS_SUCCESS) return pixels;
    cairo_surface_destroy(pixels);
    return nullptr;
}

std::string PictureFile::Shrink(std::string_view png, int longestSide) {
    const Pixels pixels(ReadPng(png), cairo_surface_destroy);
    if (!pixels) return "";
    const int longest =
        std::max(cairo_image_surface_get_width(pixels.get()), cairo_image_surface_get_height(pixels.get()));
    if (longest <= longestSide) return std::string(png);
    std::string file;
    // With 4000 by 1000 pixels and a longest side of 1000, the scale is 0.25 and the result 1000
    // by 250. Dividing whole numbers would give 0.
    const Pixels small = Redraw(pixels.get(), CAIRO_FORMAT_ARGB32, double(longestSide) / longest);
    cairo_surface_write_to_png_stream(small.get(), WriteSome, &file);
    return file;
}

std::string PictureFile::ToJpg(std::string_view png) {
    const Pixels pixels(ReadPng(png), cairo_surface_destroy);
    if (!pixels) return "";
    const Pixels opaque = Redraw(pixels.get(), CAIRO_FORMAT_RGB24, 1);
    unsigned char* rows = cairo_image_surface_get_data(opaque.get());
    const int stride = cairo_image_surface_get_stride(opaque.get());

    jpeg_compress_struct writer{};
    jpeg_error_mgr errors;
    // This must be set before the writer is created, since creating it can already report errors.
    writer.err = jpeg_std_error(&errors);
    jpeg_create_compress(&writer);
    // As there is no buffer yet, the library allocates one and replaces it when it grows. It
    // belongs to this function, which frees it after copying.
    unsigned char* data = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&writer, &data, &size);
    writer.image_width = static_cast<JDIMENSION>(cairo_image_surface_get_width(opaque.get()));
    writer.image_height = static_cast<JDIMENSION>(cairo_image_surface_get_height(opaque.get()));
    writer.input_components = 4;
    writer.in_color_space = JCS_EXT_BGRX; // as Cairo has them
    // The defaults depend on the colour space of the input, so that has to be set first.
    jpeg_set_defaults(&writer);
    jpeg_start_compress(&writer, TRUE);
    while (writer.next_scanline < writer.image_height) {
        // Rows are a stride apart, which may be more than their pixels take. Writing a row
        // advances next_scanline, and so ends the loop.
        JSAMPROW row = rows + static_cast<ptrdiff_t>(writer.next_scanline) * stride;
        jpeg_write_scanlines(&writer, &row, 1);
    }
    // Only now are the last bytes written, and the data and size final.
    jpeg_finish_compress(&writer);
    jpeg_destroy_compress(&writer);
    std::string file(reinterpret_cast<const char*>(data), size);
    std::free(data);
    return file;
}
