// What a Painter has noted of a frame and what others still draw for it, for the files that fill it.
#pragma once

#include <cairo.h>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/ComesSoftly.h"
#include "engine/draw/KeyMaker.h"
#include "engine/draw/NewImage.h"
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

    static std::shared_ptr<Coming>& Of(const PixelKey& key); // wanted by this frame
    static float StrengthOf(const PixelKey& key);            // as far as it has come; 1 for what is there
    // What one frame has waited for in vain comes in one of the next ones, so these needn't.
    bool IsAwaited();
    // The step that shows it; where it isn't there, one that shows another size of it, or none.
    PixelStep Step(const std::function<PixelStep(const PixelsRef&, float strength, Vector2 pixel)>& with);
    static void BeginFrame(); // forgets what has come
};

// The picture and what is still to be drawn into it.
struct Painter::Frame {
    Frame(int width, int height);
    ~Frame() { cairo_surface_destroy(Surface); }
    Frame(const Frame&) = delete;
    Frame& operator=(const Frame&) = delete;

    cairo_surface_t* Surface;
    PixelSteps Steps;
    uint64_t Version = 0;

    // --- What other cores draw for it
    std::vector<std::shared_ptr<PixelOrder>> Ordered; // pictures, which may come later when they take long
    // Shapes, and what stands in the field, mustn't vanish while they move: a frame goes without one only where that
    // takes too long.
    std::vector<std::pair<uint64_t, std::shared_ptr<PixelOrder>>> Shapes; // by their keys in Once
    std::vector<std::shared_ptr<PixelOrder>> Things;
    std::vector<std::shared_ptr<PixelOrder>> Unbegun; // of all these, those that nobody draws yet

    void Order(const std::shared_ptr<PixelOrder>& order) { // many at a time are begun while the frame goes on
        constexpr size_t Many = 64;
        Unbegun.push_back(order);
        if (Unbegun.size() >= Many) Begin();
    }
    std::shared_ptr<PixelOrder> OrderShape(uint64_t key, int size, PixelOrder::Draw draw) {
        // Where only one other core draws, it may be busy for long: who waits then draws large ones, too.
        const bool canBeLate = Cores::Count() > 2;
        const auto order =
            std::make_shared<PixelOrder>(canBeLate ? static_cast<size_t>(size) : 0, std::move(draw), true);
        Order(order);
        Shapes.emplace_back(key, order);
        return order;
    }
    void Begin() {
        PixelOrder::Begin(Unbegun);
        Unbegun.clear();
    }
    void Await(std::optional<double> patience); // waits for what was ordered, and draws some of it

    // --- Shapes that aren't kept for longer than a frame
    std::unordered_map<uint64_t, PixelsRef> Once, OnceBefore; // of this and of the last frame
    const PixelsRef& OnceFor(uint64_t key) {                  // empty where neither has drawn it
        PixelsRef& pixels = Once[key];
        if (pixels) return pixels;
        if (const auto before = OnceBefore.find(key); before != OnceBefore.end()) pixels = before->second;
        return pixels;
    }

    // --- Texts
    size_t NewTexts = 0; // long ones count more
    bool HasLateTexts = false;
};

// Pixels of that size, with what `draw` draws through the matrix.
template <typename Draw>
PixelsRef DrawnThrough(const cairo_matrix_t& matrix, int width, int height, const Draw& draw) {
    cairo_surface_t* const surface = NewImage(width, height);
    cairo_t* const target = cairo_create(surface);
    cairo_set_matrix(target, &matrix);
    draw(target);
    cairo_destroy(target);
    return std::make_shared<KeptPixels>(surface);
}

template <typename Draw>
void Painter::DrawOnce(const Place& around, uint64_t look, float opacity, Draw draw, On core) {
    const PixelBox box = Seen({around.X - 1, around.Y - 1, around.Width + 2, around.Height + 2});
    const int width = box.Right - box.Left, height = box.Bottom - box.Top;
    if (width <= 0 || height <= 0) return;

    // Where it stands counts as much as what it shows.
    KeyMaker whole;
    whole.Add(look);
    for (const double number : {state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0}) whole.Add(number);
    for (const int number : {box.Left, box.Top, box.Right, box.Bottom}) whole.Add(static_cast<uint32_t>(number));
    const uint64_t key = whole.Key();

    const Color shown = Color::White.WithAlpha(opacity);
    if (const PixelsRef& kept = frame->OnceFor(key)) return AddCopy({kept}, box.Left, box.Top, shown);

    cairo_matrix_t matrix;
    cairo_matrix_init(&matrix, state.XX, state.YX, state.XY, state.YY, state.X0 - box.Left, state.Y0 - box.Top);
    // A picture squeezed to nothing would break the context.
    if (std::abs(state.XX * state.YY - state.XY * state.YX) < 1e-9) cairo_matrix_init_scale(&matrix, 1e-4, 1e-4);
    const auto drawn = [matrix, width, height, draw] { return DrawnThrough(matrix, width, height, draw); };
    constexpr int Small = 64 * 64; // is drawn before another core is awake
    if (patience && core == On::AnyCore && width * height > Small) {
        const auto order = frame->OrderShape(key, width * height, drawn);
        return frame->Steps.AddLater(box, [order, at = state, box, shown] {
            return order->IsDone() ? Copied(at, order->Pixels(), box.Left, box.Top, shown) : PixelStep();
        });
    }
    PixelsRef& pixels = frame->Once[key];
    {
        const FramePart part("shape");
        pixels = drawn();
    }
    AddCopy({pixels}, box.Left, box.Top, shown);
}
