// Keeps drawn pixels for later frames. When there are too many, those that weren't used for the longest time go first.
// Any core may use it.
#pragma once

#include <atomic>
#include <bit>
#include <condition_variable>
#include <list>
#include <mutex>
#include <unordered_set>

#include "engine/Math.h"
#include "engine/draw/KeptPixels.h"

// The colour by which pixels are multiplied, as one number with ten bits for each channel. 255 leaves a channel as it
// is, and more makes it brighter.
struct PixelTint {
    static constexpr uint32_t Most = 1023;
    static constexpr uint32_t Of(uint32_t red, uint32_t green, uint32_t blue) { return red << 20 | green << 10 | blue; }
    static constexpr uint32_t RedOf(uint32_t tint) { return tint >> 20; }
    static constexpr uint32_t GreenOf(uint32_t tint) { return tint >> 10 & Most; }
    static constexpr uint32_t BlueOf(uint32_t tint) { return tint & Most; }
};

struct PixelKey {
    // The highest three bits of an id say what the pixels show, so ids of different kinds can't be equal.
    enum Kind : uint64_t {
        OfPicture, // 0, so that the number of a Picture is its id
        OfPart,    // a part of a large picture
        OfThing,
        OfLayer,
        OfText
    };
    static constexpr uint64_t IdOf(Kind kind, uint64_t number) { return number << 3 >> 3 | kind << 61; }
    Kind Is() const { return static_cast<Kind>(Id >> 61); }

    uint64_t Id = 0;
    int Width = 0, Height = 0;
    float Scale = 1;
    static constexpr uint32_t NoTint = PixelTint::Of(255, 255, 255);
    uint32_t Tint = NoTint; // see PixelTint
    bool operator==(const PixelKey&) const = default;
    PixelKey WithoutTint() const {
        PixelKey plain = *this;
        plain.Tint = NoTint;
        return plain;
    }
    struct Hash {
        size_t operator()(const PixelKey& key) const {
            uint64_t hash = key.Id * 0x9E3779B97F4A7C15u;
            hash ^= (uint64_t(uint32_t(key.Width)) << 32 | uint32_t(key.Height)) * 0xC2B2AE3D27D4EB4Fu;
            hash ^= (uint64_t(key.Tint) << 20 ^ std::bit_cast<uint32_t>(key.Scale)) * 0x165667B19E3779F9u;
            return hash ^ hash >> 29;
        }
    };
};

class PixelCache {
public:
    static PixelCache& Get();

    // Null when there are none, or they have been removed.
    PixelsRef Find(const PixelKey& key);
    // Returns the pixels, and draws them if there are none. If several threads want the same ones, one draws and the
    // others wait.
    PixelsRef FindOrDraw(const PixelKey& key, const std::function<PixelsRef()>& draw);
    PixelsRef Add(const PixelKey& key, PixelsRef pixels);
    void Remove(const PixelKey& key);              // for pixels that nobody will ask for again
    static constexpr size_t UsualSize = 80u << 20; // bytes; enough for a crowd in full HD and the texts over it
    void SetSize(size_t bytes);
    // When the cache is more than two thirds full, this removes what wasn't seen for some frames. The rest is free for
    // what a single frame needs.
    void EndFrame();
    // While other work needs much memory: removes such pixels from one third on, and any from two thirds on.
    void KeepLess(bool on) { keepsLess = on; }
    // Makes the cache large enough for a picture of that many pixels, since its art is larger, too.
    void MakeRoomFor(size_t pixels);
    size_t Use() const { return use; }

private:
    struct Entry {
        PixelKey Key;
        PixelsRef Pixels;
        size_t Bytes;
        int SeenIn; // number of the last frame that used it
    };
    using Entries = std::list<Entry>;
    // Only call these while holding the lock. What is removed gets into `removed`, which the caller frees without the
    // lock: for large pictures that takes time, in which the frame might have to wait.
    PixelsRef FindHeld(const PixelKey& key);
    void Trim(Entries& removed);
    void RemoveLast(Entries& removed);

    std::mutex lock;
    std::condition_variable drawn;
    std::unordered_set<PixelKey, PixelKey::Hash> inWork;
    Entries entries; // the last used one comes first
    std::unordered_map<PixelKey, Entries::iterator, PixelKey::Hash> byKey;
    size_t use = 0, size = UsualSize;
    int frame = 0;
    std::atomic<bool> keepsLess = false;
};
