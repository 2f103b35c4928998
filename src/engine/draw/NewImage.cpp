#include "engine/draw/NewImage.h"

#include "engine/Standard.h"

#include <sys/mman.h>

cairo_surface_t* NewImage(int width, int height, cairo_format_t format) {
    // Bytes; a larger image is often nearly empty, and in new memory only the parts that are drawn on take any.
    constexpr size_t Large = 4 << 20;
    const int perRow = cairo_format_stride_for_width(format, width);
    const bool isPossible = width > 0 && height > 0 && perRow > 0;
    const size_t size = isPossible ? static_cast<size_t>(perRow) * static_cast<size_t>(height) : 0;
    if (size == 0 || size > Large) return cairo_image_surface_create(format, width, height);
    static const cairo_user_data_key_t key{};
    auto* const pixels = new uint8_t[size];
    cairo_surface_t* const image = cairo_image_surface_create_for_data(pixels, format, width, height, perRow);
    cairo_surface_set_user_data(image, &key, pixels, [](void* data) { delete[] static_cast<uint8_t*>(data); });
    cairo_t* const target = cairo_create(image);
    cairo_set_operator(target, CAIRO_OPERATOR_CLEAR); // this also tells the library that the image is empty
    cairo_paint(target);
    cairo_destroy(target);
    return image;
}

cairo_surface_t* NewFrameImage(int width, int height) {
    struct Pages {
        void* First;
        size_t Size;
    };
    constexpr size_t LargePage = 2 << 20;
    static const cairo_user_data_key_t key{};
    const int perRow = cairo_format_stride_for_width(CAIRO_FORMAT_ARGB32, width);
    const size_t bytes = static_cast<size_t>(perRow) * static_cast<size_t>(height);
    if (bytes < LargePage) return cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    // One page more for the part of one at the end, and one more since the first has to begin at a whole page.
    const size_t size = (bytes / LargePage + 2) * LargePage;
    void* const memory = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::bad_alloc();
    auto* const first = static_cast<uint8_t*>(memory);
    uint8_t* const aligned = first + (LargePage - reinterpret_cast<uintptr_t>(first) % LargePage) % LargePage;
    madvise(aligned, size - LargePage, MADV_HUGEPAGE);
    cairo_surface_t* const surface =
        cairo_image_surface_create_for_data(aligned, CAIRO_FORMAT_ARGB32, width, height, perRow);
    cairo_surface_set_user_data(surface, &key, new Pages{memory, size}, [](void* data) {
        const std::unique_ptr<Pages> pages(static_cast<Pages*>(data));
        munmap(pages->First, pages->Size);
    });
    return surface;
}
