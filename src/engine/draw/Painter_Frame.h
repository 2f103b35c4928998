// What a Painter keeps of the frame that it draws, and what it has ordered from other cores. Only the painter's own
// source files use it.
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

// The colour as pixels store it: red, green and blue are multiplied by the alpha.
inline uint32_t Premultiplied(const Color& color) {
    const auto channel = [&](float value) {
        return static_cast<uint32_t>(double(Clamp01(value)) * Clamp01(color.A) * 65535 + 0.5) >> 8;
    };
    return static_cast<uint32_t>(double(Clamp01(color.A)) * 65535 + 0.5) >> 8 << 24 | channel(color.R) << 16 |
           channel(color.G) << 8 | channel(color.B);
}

// Pixels that other cores draw. It is kept until they have faded in completely. The lists belong to all painters with
// patience, and only the main thread uses them.
struct Painter::Coming {
    PixelKey Key;
    std::shared_ptr<PixelOrder> Order;
    ComesSoftly Softly{};
    int FirstWanted = PicturesBegun, LastWanted = PicturesBegun; // numbers of the pictures that wanted the pixels

    static inline std::unordered_map<PixelKey, std::shared_ptr<Coming>, PixelKey::Hash> All;
    // How many pictures all painters with patience have begun. A frame that also draws a PictureBehind begins two.
    static inline int PicturesBegun = 0;
    // The pixels that were last drawn for a key, perhaps in another size. They are shown until the new ones are ready.
    struct Other {
        std::weak_ptr<const KeptPixels> Pixels;
        int Width, Height;
    };
    static inline std::unordered_map<PixelKey, Other, PixelKey::Hash> Others; // the keys have no size
    static PixelKey WithoutSize(const PixelKey& key) { return {.Id = key.Id, .Tint = key.Tint}; }
    // The size at which the parts of a large picture were last complete, by the picture's number.
    struct Parts {
        SizeOfParts Size;
        PixelBox Seen; // the area that showed them; a view elsewhere needs other parts
    };
    static inline std::unordered_map<uint64_t, Parts> LastParts;

    // For each picture that wants pixels which aren't drawn yet.
    static std::shared_ptr<Coming> Want(const PixelKey& key);
    // For each picture that shows pixels which are drawn: lets them fade in, if they were late. Returns their opacity.
    static float FadeIn(const PixelKey& key);
    // Only the first picture that wants the pixels waits for them. If they aren't ready then, they fade in.
    bool IsAwaited() const { return FirstWanted == PicturesBegun; }
    // The pixels or, while they aren't ready, those of another size or without the tint. Pixels is null if there are
    // none.
    struct Shown {
        PixelsRef Pixels = nullptr;
        float Strength = 1;      // their opacity
        Vector2 OfOrdered{1, 1}; // how many of the ordered pixels one of them takes up, across and down
        Color Tint{};            // is multiplied with their colours
        Color ShownIn(const Color& color) const {
            return {color.R * Tint.R, color.G * Tint.G, color.B * Tint.B, color.A * Strength};
        }
    };
    Shown PixelsNow();
    static void BeginPicture(); // removes what has faded in, and gives up what isn't wanted any more
};

// The picture, and the steps that are still to be drawn into it.
struct Painter::Frame {
    Frame(int width, int height);
    ~Frame() { cairo_surface_destroy(Surface); }
    Frame(const Frame&) = delete;
    Frame& operator=(const Frame&) = delete;

    cairo_surface_t* Surface;
    PixelSteps Steps;
    uint64_t Version = 0;

    // --- What other cores draw for this frame
    std::vector<std::shared_ptr<PixelOrder>> Pictures; // may be missing in this frame if they take long
    // The things of the field must not vanish while they move. So a frame only leaves one out if it takes too long.
    std::vector<std::shared_ptr<PixelOrder>> Things;
    std::vector<std::shared_ptr<PixelOrder>> Unbegun; // of all the orders, those that no core was given yet

    size_t CountAwaited() const { return Pictures.size() + Things.size(); }
    // Hands the orders to the cores in groups, while the frame goes on.
    void Order(const std::shared_ptr<PixelOrder>& order) {
        constexpr size_t Many = 64;
        Unbegun.push_back(order);
        if (Unbegun.size() >= Many) Begin();
    }
    void Begin() {
        PixelOrder::Begin(Unbegun);
        Unbegun.clear();
    }
    void Await(std::optional<double> patience); // waits for the orders, and helps to draw them
    void ForgetOrders();                        // nobody waits for them any more, but those that are wanted are drawn

    // --- Small shapes, which are only kept for one frame more
    std::unordered_map<uint64_t, PixelsRef> Once, OnceBefore; // the shapes of this frame and those of the last one
    const PixelsRef& OnceFor(uint64_t key) {                  // empty if neither frame has drawn it
        PixelsRef& pixels = Once[key];
        if (pixels) return pixels;
        if (const auto before = OnceBefore.find(key); before != OnceBefore.end()) pixels = before->second;
        return pixels;
    }

    // --- Texts
    size_t NewTexts = 0; // a long text counts as several
    bool HasLateTexts = false;
};

// The pixels of a box in the frame, which `draw` draws on through the matrix. Without any matrix, it draws in pixels of
// the frame, as the image knows where it lies in that.
template <typename Draw>
PixelsRef DrawnThrough(const cairo_matrix_t& matrix, const PixelBox& box, const Draw& draw) {
    cairo_surface_t* const surface = NewImage(box.Right - box.Left, box.Bottom - box.Top);
    cairo_surface_set_device_offset(surface, -box.Left, -box.Top);
    cairo_t* const target = cairo_create(surface);
    cairo_set_matrix(target, &matrix);
    draw(target);
    cairo_destroy(target);
    return std::make_shared<KeptPixels>(surface);
}

// A step that draws a shape anew in whatever part of the frame changes, each time in the same few pixels of memory. An
// image of the whole shape would be as large as the frame at times, and all its memory new to the system.
PixelStep DrawnInParts(const PixelBox& box, uint64_t look, float opacity, const cairo_matrix_t& matrix,
                       std::function<void(cairo_t*)> draw);

template <typename Draw>
void Painter::DrawOnce(const Place& around, uint64_t look, float opacity, Draw draw, On core) {
    const PixelBox box = Seen({around.X - 1, around.Y - 1, around.Width + 2, around.Height + 2});
    const int width = box.Right - box.Left, height = box.Bottom - box.Top;
    if (width <= 0 || height <= 0) return;

    // The key must also tell where the shape is drawn.
    KeyMaker whole;
    whole.Add(look);
    for (const double number : {state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0}) whole.Add(number);
    for (const int number : {box.Left, box.Top, box.Right, box.Bottom}) whole.Add(static_cast<uint32_t>(number));
    const uint64_t key = whole.Key();

    cairo_matrix_t matrix;
    cairo_matrix_init(&matrix, state.XX, state.YX, state.XY, state.YY, state.X0, state.Y0);
    // A matrix that squeezes everything to nothing would make the drawing context unusable.
    if (std::abs(state.XX * state.YY - state.XY * state.YX) < 1e-9) cairo_matrix_init_scale(&matrix, 1e-4, 1e-4);
    constexpr int Small = 64 * 64; // pixels; one image of a smaller shape is drawn sooner than several parts
    if (core == On::AnyCore && width * height > Small)
        return frame->Steps.Add(DrawnInParts(box, key, opacity, matrix, std::move(draw)));
    const Color shown = Color::White.WithAlpha(opacity);
    if (const PixelsRef& kept = frame->OnceFor(key)) return AddCopy({kept}, 0, 0, shown);
    PixelsRef& pixels = frame->Once[key];
    {
        const FramePart part("shape");
        pixels = DrawnThrough(matrix, box, draw);
    }
    AddCopy({pixels}, 0, 0, shown);
}
