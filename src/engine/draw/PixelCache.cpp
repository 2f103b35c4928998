#include "engine/draw/PixelCache.h"

#include "engine/FrameTimes.h"

PixelCache& PixelCache::Get() {
    // Never deleted, since painters in static objects may still use it at the program's end.
    static PixelCache* cache = new PixelCache;
    return *cache;
}

PixelsRef PixelCache::Find(const PixelKey& key) {
    std::lock_guard guard(lock);
    return FindHeld(key);
}

PixelsRef PixelCache::FindHeld(const PixelKey& key) {
    auto found = byKey.find(key);
    if (found == byKey.end()) return nullptr;
    entries.splice(entries.begin(), entries, found->second);
    found->second->SeenIn = frame;
    return found->second->Pixels;
}

PixelsRef PixelCache::FindOrDraw(const PixelKey& key, const std::function<PixelsRef()>& draw) {
    std::unique_lock guard(lock);
    drawn.wait(guard, [&] { return !inWork.contains(key); });
    if (PixelsRef kept = FindHeld(key)) return kept;
    inWork.insert(key);
    guard.unlock();
    const auto end = [&] {
        guard.lock();
        inWork.erase(key);
        guard.unlock();
        drawn.notify_all();
    };
    try {
        PixelsRef pixels = Add(key, draw());
        end();
        return pixels;
    } catch (...) {
        end();
        throw;
    }
}

PixelsRef PixelCache::Add(const PixelKey& key, PixelsRef pixels) {
    Entries removed;
    std::lock_guard guard(lock);
    if (PixelsRef kept = FindHeld(key)) return kept;
    const size_t bytes = pixels->Bytes();
    entries.push_front({key, pixels, bytes, frame});
    byKey[key] = entries.begin();
    use += bytes;
    Trim(removed);
    return pixels;
}

void PixelCache::Remove(const PixelKey& key) {
    std::lock_guard guard(lock);
    auto found = byKey.find(key);
    if (found == byKey.end()) return;
    use -= found->second->Bytes;
    entries.erase(found->second);
    byKey.erase(found);
}

void PixelCache::SetSize(size_t bytes) {
    Entries removed;
    std::lock_guard guard(lock);
    size = bytes;
    Trim(removed);
}

void PixelCache::MakeRoomFor(size_t pixels) {
    std::lock_guard guard(lock);
    constexpr size_t BytesForEach = 32; // enough for the art of several full screens
    size = std::max(size, BytesForEach * pixels);
}

void PixelCache::RemoveLast(Entries& removed) {
    const auto last = std::prev(entries.end());
    use -= last->Bytes;
    byKey.erase(last->Key);
    removed.splice(removed.end(), entries, last);
}

void PixelCache::EndFrame() {
    const FramePart part("dropping old pictures");
    constexpr int Few = 30; // frames
    // So many bytes go in one frame. Giving memory back takes about a millisecond for each megabyte, for which a frame
    // that has lasted long has less time. While a map loads, the memory matters more.
    constexpr double Least = 1 << 20, Most = 4 << 20, InSecond = 1e9;
    constexpr double Rest = 0.004; // seconds of a frame that are left for what follows
    const double left = FrameBudget::Length - Rest - FrameTimes::SinceBegan();
    const auto amount = static_cast<size_t>(keepsLess ? Most : std::clamp(left * InSecond, Least, Most));
    Entries removed;
    std::lock_guard guard(lock);
    ++frame;
    const size_t enough = std::max(keepsLess ? size / 3 : size * 2 / 3, use - std::min(use, amount));
    while (use > enough && entries.back().SeenIn < frame - Few) RemoveLast(removed);
}

void PixelCache::Trim(Entries& removed) {
    const size_t most = keepsLess ? size * 2 / 3 : size;
    while (use > most && entries.size() > 1) RemoveLast(removed);
}
