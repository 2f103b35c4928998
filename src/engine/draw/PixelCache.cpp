#include "engine/draw/PixelCache.h"

PixelCache& PixelCache::Get() {
    static PixelCache* cache = new PixelCache; // painters of other static objects may outlive any order of ends
    return *cache;
}

cairo_surface_t* PixelCache::Find(const PixelKey& key) {
    auto found = byKey.find(key);
    if (found == byKey.end()) return nullptr;
    entries.splice(entries.begin(), entries, found->second);
    return found->second->Surface;
}

cairo_surface_t* PixelCache::Add(const PixelKey& key, cairo_surface_t* surface) {
    size_t bytes =
        static_cast<size_t>(cairo_image_surface_get_stride(surface)) * cairo_image_surface_get_height(surface);
    entries.push_front({key, surface, bytes});
    byKey[key] = entries.begin();
    use += bytes;
    Trim();
    return surface;
}

void PixelCache::SetSize(size_t bytes) {
    size = bytes;
    Trim();
}

void PixelCache::Trim() {
    while (use > size && entries.size() > 1) {
        Entry& last = entries.back();
        use -= last.Bytes;
        byKey.erase(last.Key);
        cairo_surface_destroy(last.Surface);
        entries.pop_back();
    }
}
