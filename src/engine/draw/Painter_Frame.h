// What a Painter has noted of a frame and what others still draw for it, for the files that fill it.
#pragma once

#include <cairo.h>

#include "engine/draw/ComesSoftly.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/PixelOrder.h"

// With its colours multiplied by the alpha, as pixels have them.
inline uint32_t Premultiplied(const Color& color) {
    const auto channel = [&](float value) {
        return static_cast<uint32_t>(double(Clamp01(value)) * Clamp01(color.A) * 65535 + 0.5) >> 8;
    };
    return static_cast<uint32_t>(double(Clamp01(color.A)) * 65535 + 0.5) >> 8 << 24 | channel(color.R) << 16 |
           channel(color.G) << 8 | channel(color.B);
}

// What was ordered, until it is seen in whole.
struct Painter::Coming {
    PixelKey Key;
    std::shared_ptr<PixelOrder> Order;
    ComesSoftly Softly{};
    int WantedIn = 0, AwaitedIn = 0; // the last frame, and the only one that waits for it

    static inline std::unordered_map<PixelKey, std::shared_ptr<Coming>, PixelKey::Hash> All;
    static inline int Frame = 0;
    // What was drawn for an id last. While something changes its size, the new one isn't always there in time.
    struct Other {
        std::weak_ptr<const KeptPixels> Pixels;
        int Width, Height;
    };
    static inline std::unordered_map<uint64_t, Other> Others;

    static std::shared_ptr<Coming>& Of(const PixelKey& key) {
        std::shared_ptr<Coming>& one = All[key];
        if (!one) one = std::make_shared<Coming>(key);
        one->WantedIn = Frame;
        return one;
    }
    // What one frame has waited for in vain comes in one of the next ones, so these needn't.
    bool IsAwaited() {
        if (AwaitedIn == 0) AwaitedIn = Frame;
        return AwaitedIn == Frame;
    }
    static float StrengthOf(const PixelKey& key) {
        const auto found = All.find(key);
        if (found == All.end()) return 1;
        found->second->WantedIn = Frame;
        return found->second->Softly.Strength();
    }
    // The step that shows it; where it isn't there, one that shows another size of it, or none.
    PixelStep Step(const std::function<PixelStep(const PixelsRef&, float strength, Vector2 pixel)>& with) {
        if (Order->IsDone()) return with(Order->Pixels(), Softly.Strength(), {1, 1});
        const auto other = Others.find(Key.Id);
        if (const PixelsRef pixels = other == Others.end() ? nullptr : other->second.Pixels.lock())
            return with(pixels, 1,
                        {static_cast<float>(Key.Width) / static_cast<float>(other->second.Width),
                         static_cast<float>(Key.Height) / static_cast<float>(other->second.Height)});
        Softly.Wait();
        return {};
    }
    static void BeginFrame() {
        constexpr int Few = 30;
        ++Frame;
        std::erase_if(All, [](const auto& entry) {
            Coming& one = *entry.second;
            if (!one.Order->IsDone()) return false;
            // Another size of a part shows another part.
            if (one.Key.Is() != PixelKey::OfPart)
                Others[one.Key.Id] = {one.Order->Pixels(), one.Key.Width, one.Key.Height};
            return !one.Softly.IsLate() || (one.Softly.IsSeen() && one.Softly.Strength() >= 1) ||
                   one.WantedIn < Frame - Few;
        });
    }
};

// The picture and what is still to be drawn into it.
struct Painter::Frame {
    Frame(int width, int height);
    ~Frame() { cairo_surface_destroy(Surface); }
    Frame(const Frame&) = delete;
    Frame& operator=(const Frame&) = delete;

    cairo_surface_t* Surface;
    PixelSteps Steps;
    std::vector<std::shared_ptr<PixelOrder>> Ordered, Unbegun; // for this frame, and those that nobody draws yet
    void Begin() {
        PixelOrder::Begin(Unbegun);
        Unbegun.clear();
    }
    // Shapes, and what stands in the field, mustn't vanish while they move: a frame goes without one only where that
    // takes too long.
    std::vector<std::pair<uint64_t, std::shared_ptr<PixelOrder>>> Shapes;
    std::vector<std::shared_ptr<PixelOrder>> Things;
    // Draws what was ordered. Pictures that take longer may come later.
    void Await(std::optional<double> patience);
    std::unordered_map<uint64_t, PixelsRef> Once, OnceBefore; // of this and of the last frame
    size_t NewTexts = 0; // long ones count more
    bool HasLateTexts = false;
    uint64_t Version = 0;
};
