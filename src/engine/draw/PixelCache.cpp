#include "engine/draw/PixelCache.h"

#include <cairo.h>
#include <malloc.h>

#include "engine/draw/ArtPen.h"

PixelCache& PixelCache::Get() {
    static PixelCache* cache = new PixelCache; // painters of other static objects may outlive any order of ends
    return *cache;
}

PixelsRef PixelCache::Find(const PixelKey& key) {
    auto found = byKey.find(key);
    if (found == byKey.end()) return nullptr;
    entries.splice(entries.begin(), entries, found->second);
    return found->second->Pixels;
}

namespace {
// Cuts off what is wholly transparent. Most art leaves room around it, and both memory and copying cost by the pixel.
cairo_surface_t* Cropped(cairo_surface_t* from) {
    int width = cairo_image_surface_get_width(from), height = cairo_image_surface_get_height(from);
    size_t stride = cairo_image_surface_get_stride(from);
    const uint8_t* data = cairo_image_surface_get_data(from);
    int left = width, top = height, right = 0, bottom = 0;
    for (int y = 0; y < height; ++y) {
        auto* row = reinterpret_cast<const uint32_t*>(data + y * stride);
        int first = 0, last = width;
        while (first < width && row[first] == 0) ++first;
        if (first == width) continue;
        while (row[last - 1] == 0) --last;
        left = std::min(left, first), right = std::max(right, last);
        top = std::min(top, y), bottom = y + 1;
    }
    if (right <= left) left = top = 0, right = bottom = 1;
    if ((right - left) * (bottom - top) > width * height * 3 / 4) return from;
    cairo_surface_t* part = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, right - left, bottom - top);
    for (int y = top; y < bottom; ++y)
        std::memcpy(cairo_image_surface_get_data(part) +
                        static_cast<size_t>(y - top) * cairo_image_surface_get_stride(part),
                    data + y * stride + left * 4, static_cast<size_t>(right - left) * 4);
    cairo_surface_mark_dirty(part);
    double offsetX = 0, offsetY = 0;
    cairo_surface_get_device_offset(from, &offsetX, &offsetY);
    cairo_surface_set_device_offset(part, offsetX - left, offsetY - top);
    cairo_surface_destroy(from);
    return part;
}
} // namespace

PixelsRef PixelCache::Add(const PixelKey& key, cairo_surface_t* surface) {
    return Add(key, std::make_shared<KeptPixels>(Cropped(surface)));
}

PixelsRef PixelCache::Add(const PixelKey& key, PixelsRef pixels) {
    const size_t bytes = pixels->PerRow * static_cast<size_t>(pixels->Height);
    entries.push_front({key, pixels, bytes});
    byKey[key] = entries.begin();
    use += bytes;
    Trim();
    return pixels;
}

void PixelCache::Remove(const PixelKey& key) {
    auto found = byKey.find(key);
    if (found == byKey.end()) return;
    use -= found->second->Bytes;
    entries.erase(found->second);
    byKey.erase(found);
}

void PixelCache::SetSize(size_t bytes) {
    size = bytes;
    Trim();
}

void PixelCache::Trim() {
    while (use > size && entries.size() > 1) {
        Entry& last = entries.back();
        use -= last.Bytes;
        gone += last.Bytes;
        byKey.erase(last.Key);
        entries.pop_back();
    }
    // A single frame may paint more than is kept, and what comes doesn't fit into the gaps of what goes.
    if (gone < size / 3) return;
    gone = 0;
    malloc_trim(0);
}

PixelsRef DrawnPixels(const Rect& area, const std::function<void(ArtPen&)>& draw) {
    const int left = static_cast<int>(std::floor(area.X)), top = static_cast<int>(std::floor(area.Y));
    const int width = static_cast<int>(std::ceil(area.X + area.Width)) - left,
              height = static_cast<int>(std::ceil(area.Y + area.Height)) - top;
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::max(width, 1), std::max(height, 1));
    cairo_surface_set_device_offset(surface, -left, -top);
    cairo_t* target = cairo_create(surface);
    // Nobody sees the difference, and much is drawn so at a time.
    cairo_set_antialias(target, CAIRO_ANTIALIAS_FAST);
    cairo_set_tolerance(target, 0.25);
    ArtPen pen(target);
    draw(pen);
    cairo_destroy(target);
    cairo_surface_flush(surface);
    return std::make_shared<KeptPixels>(Cropped(surface));
}
