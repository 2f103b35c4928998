// Drawn pixels that are kept for the next frame; those unused for longest go first. Any core may use it.
#pragma once

#include <atomic>
#include <bit>
#include <condition_variable>
#include <list>
#include <mutex>
#include <unordered_set>

#include "engine/Math.h"
#include "engine/draw/PixelSteps.h"

struct PixelKey {
    // What they show is told by the highest three bits of an id, so that no two kinds ever meet in one.
    enum Kind : uint64_t { OfPicture, OfPart, OfThing, OfLayer, OfText }; // a part is one of a large picture
    static constexpr uint64_t IdOf(Kind kind, uint64_t number) { return number << 3 >> 3 | kind << 61; }
    Kind Is() const { return static_cast<Kind>(Id >> 61); }

    uint64_t Id = 0;
    int Width = 0, Height = 0;
    float Scale = 1;
    static constexpr uint32_t NoTint = 255 << 20 | 255 << 10 | 255; // three channels, 255 each, that may go to 1023
    uint32_t Tint = NoTint;
    bool operator==(const PixelKey&) const = default;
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

    // None when it was never drawn or had to go.
    PixelsRef Find(const PixelKey& key);
    // Drawn where there are none yet. Of several who want the same one draws, and the others wait for him.
    PixelsRef FindOrDraw(const PixelKey& key, const std::function<PixelsRef()>& draw);
    PixelsRef Add(const PixelKey& key, PixelsRef pixels);
    void Remove(const PixelKey& key); // nobody asks for it any more
    void SetSize(size_t bytes);
    // What wasn't seen for some frames goes as soon as two thirds are taken: the rest is for what a single one needs.
    void EndFrame();
    void KeepLess(bool on) { isShort = on; } // goes as soon as one third is taken, while others need much memory
    // Larger pictures are made of larger art.
    void MakeRoomFor(size_t pixels);
    size_t Use() const { return use; }

private:
    struct Entry {
        PixelKey Key;
        PixelsRef Pixels;
        size_t Bytes;
        int SeenIn; // the frame
    };
    PixelsRef FindHeld(const PixelKey& key); // while the lock is held
    void Trim();
    void RemoveLast();

    std::mutex lock;
    std::condition_variable drawn;
    std::unordered_set<PixelKey, PixelKey::Hash> inWork;
    std::list<Entry> entries; // used last first
    std::unordered_map<PixelKey, std::list<Entry>::iterator, PixelKey::Hash> byKey;
    size_t use = 0, size = 80u << 20; // a crowd in full HD, and texts over it
    int frame = 0;
    std::atomic<bool> isShort = false;
};
