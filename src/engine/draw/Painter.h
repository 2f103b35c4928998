// Draws a frame into memory: boxes, pictures, texts, lines.
//
// The caller chooses its units; y points down. Begin starts a frame. Restore undoes the changes of position, clip and
// opacity since Save. Whatever takes long to draw is kept as pixels, which later frames only copy.
//
// The calls only note what should be seen. The pixels are made when somebody looks at them, and only where the frame
// differs from the last one. So a frame that begins with Clear and repeats the last one takes nearly no time.
#pragma once

#include "engine/Math.h"
#include "engine/draw/ArtPen.h"
#include "engine/draw/PictureFill.h"
#include "engine/draw/PixelSteps.h"
#include "engine/draw/TextEffect.h"

class LayeredPicture;
class Picture;
struct PixelKey;
class TextLayout;

struct PictureStyle {
    Color Tint; // is multiplied with the picture's colours; values above 1 make it brighter
    PictureFill Fill = PictureFill::None;
    float Amount = 1; // how much of the picture is shown, 0 to 1
};

// Refers to a function that draws, and only lives as long as that one. If another core draws later, it gets a copy, so
// the function must own all that it uses.
class ArtRecipe {
public:
    template <typename Draw>
    requires(!std::is_same_v<Draw, ArtRecipe>) ArtRecipe(const Draw& draw)
        : draw(&draw),
          copy([](const void* draw) -> std::function<void(ArtPen&)> { return *static_cast<const Draw*>(draw); }) {}
    std::function<void(ArtPen&)> Copy() const { return copy(draw); }

private:
    const void* draw;
    std::function<void(ArtPen&)> (*copy)(const void*);
};

class Painter {
public:
    // The size is in pixels.
    Painter(int width, int height);
    ~Painter();
    Painter(const Painter&) = delete;
    Painter& operator=(const Painter&) = delete;
    // The old picture is lost.
    void Resize(int width, int height);
    // Swaps the pictures with a painter of the same size. What looks the same in the other picture needn't be drawn
    // again.
    void SwapPictures(Painter& other);
    int Width() const { return width; }
    int Height() const { return height; }

    // With patience, a frame only waits for things that it shows for the first time until it has lasted for so many
    // seconds, and draws new texts only until then. The rest fades in during one of the next frames. Without patience,
    // every frame is complete. Only painters of the main thread may have patience, since they share what they have
    // ordered.
    void SetPatience(std::optional<double> seconds) { patience = seconds; }
    std::optional<double> Patience() const { return patience; }
    bool IsIncomplete() const; // whether something is still missing and will fade in
    // About how many seconds it takes to draw a picture that has nothing in common with the last one.
    double TimeOfWhole() const;

    // `scale` is the number of pixels in a unit for things that aren't scaled themselves. Pictures and texts are kept
    // at that size, where they are sharpest. While something is scaled, such as a window that pops up, the same pixels
    // are stretched.
    void Begin(float scale = 1);
    void Clear(const Color& color);
    // Everything that was drawn since Clear is behind the rest. If the next frame has no time left to draw it anew, it
    // can call RepeatBehind after Clear, and shows the same there. That is false if there is nothing to repeat.
    void EndBehind();
    bool RepeatBehind();

    void Save();
    void Restore();
    void Translate(Vector2 by);
    void Scale(Vector2 by);
    void Rotate(float degrees); // clockwise
    void Clip(const Rect& area);
    // Multiplies the alpha of everything drawn.
    void Fade(float opacity);
    // False when nothing of the area can be seen, because it is cut off or faded out.
    bool IsVisible(const Rect& area) const;
    // The same for the present pixels of a figure. It allows for a little more room, since the figure may move.
    bool IsVisible(const LayeredPicture& picture, Vector2 at) const;

    void FillBox(const Rect& box, const Color& color);
    void DrawLine(Vector2 from, Vector2 to, const Color& color, float lineWidth = 1);
    void DrawLines(const std::vector<Vector2>& points, const Color& color, float lineWidth = 1, bool closed = false);
    void FillPolygon(const std::vector<Vector2>& points, const Color& color);
    void FillEllipse(const Rect& box, const Color& color);
    void DrawPicture(const Picture& picture, const Rect& box, const PictureStyle& style = {});
    // Draws a text with the upper left corner of its box at `corner`. Colours in the text's markup replace `color`.
    void DrawText(const TextLayout& text, Vector2 corner, const Color& color, const TextEffect& effect = {});

    // Draws art and keeps its pixels under a key that the caller chooses. `area` surrounds the art, in the same units.
    void DrawKept(uint64_t key, const Rect& area, const ArtRecipe& draw, const Color& tint = {});
    // Draws what the picture shows at present, with its 0, 0 at `at`. Draws nothing if it hasn't been made yet.
    void DrawLayered(const LayeredPicture& picture, Vector2 at, const Color& tint = {});
    // Draws vector art that looks different each time, and so isn't kept.
    void DrawArt(const Rect& area, const std::function<void(ArtPen&)>& draw);
    // Calculates pixels from those that are already there, in a box of pixels or in the whole picture. `look` must be a
    // new number (see NewLook) whenever the work or what it uses changes. `covers` means that the work reads no old
    // pixels and replaces all of them. What it uses must not change until somebody has looked at the picture.
    void DrawPixels(uint64_t look, bool covers, PixelWork work, const PixelBox& box = WholePicture);

    // --- What looks at the picture. Each of these first draws all that was noted since Clear.
    // The rows of pixels. Each pixel has 32 bits, with alpha in the highest byte.
    const uint8_t* Pixels() const;
    uint64_t Version() const; // grows by one whenever pixels have changed
    Color PixelAt(int x, int y) const;
    // Writes the picture to a PNG file. False when that fails.
    bool SavePicture(const std::string& path) const;

    // --- These draw nothing.
    int BytesPerRow() const;
    const std::vector<PixelBox>& Changed() const; // the boxes that the last Version has changed: see PixelSteps

private:
    struct State {
        // A point x, y in the caller's units is at XX * x + XY * y + X0, YX * x + YY * y + Y0 in the picture.
        double XX = 1, YX = 0, XY = 0, YY = 1, X0 = 0, Y0 = 0;
        float Opacity = 1;
        PixelBox Uncut{}; // the area that isn't cut off
    };

    // --- Places in the picture
    struct Place {
        int X, Y, Width, Height;
        PixelBox Box() const { return {X, Y, X + Width, Y + Height}; }
    };
    bool IsUpright() const { return state.XY == 0 && state.YX == 0 && state.XX > 0 && state.YY > 0; }
    bool IsAtRest() const;
    Place Snap(const Rect& box) const;
    Place Around(const Rect& box) const { return Around(state, box); } // also for a box that is turned
    static Place Around(const State& state, const Rect& box);
    PixelBox Seen(const Place& place) const { return Seen(state, place); }
    static PixelBox Seen(const State& state, const Place& place) { return place.Box().Common(state.Uncut); }

    // --- Pictures, which are kept as pixels
    struct Coming;
    // The kept pixels for a key or, if they aren't ready, the order for them.
    struct Wanted {
        PixelsRef Pixels;
        std::shared_ptr<Painter::Coming> Coming = nullptr;
        float Strength = 1;             // opacity while it fades in
        const PixelsRef& Await() const; // waits for the pixels, whatever the patience is
    };
    struct PixelSize {
        int Width, Height;
        bool operator==(const PixelSize&) const = default;
    };
    float KeptScale() const; // how many pixels are kept for each of the caller's units
    PixelSize SizeAtScale(const Rect& area) const;
    PixelSize KeptSize(const Rect& area) const; // the same up to a limit; what is larger is stretched
    // How kept pixels lie in the frame: each is copied to one of the frame's own pixels, or all of them are stretched.
    struct Grid {
        Vector2 Corner, Pixel;       // where they begin, and the size of one, in the caller's units
        std::optional<Place> Copied; // where the first one is copied to; nothing if they are stretched
        Rect BoxOf(const Place& pixels) const {
            return {Corner.X + static_cast<float>(pixels.X) * Pixel.X,
                    Corner.Y + static_cast<float>(pixels.Y) * Pixel.Y, static_cast<float>(pixels.Width) * Pixel.X,
                    static_cast<float>(pixels.Height) * Pixel.Y};
        }
    };
    Grid GridOf(const Rect& box, PixelSize size) const; // for a box that so many kept pixels fill
    // Whatever is kept is looked for first, ordered if it isn't there, and then shown. So nothing is copied for an
    // order that nobody needs.
    PixelKey KeyFor(uint64_t id, const Rect& box, const Color& tint) const; // for pixels that fill the box
    std::optional<Wanted> Find(const PixelKey& key);                        // nothing if none are kept
    // Has pixels drawn. `draw` must own all that it uses, since another core may call it.
    Wanted Order(const PixelKey& key, std::function<PixelsRef()> draw);
    // The same for what fills the box; `draw` gets a cairo_t with the caller's units.
    template <typename Draw>
    Wanted OrderFor(const Rect& box, const PixelKey& key, Draw draw);
    // `x` and `y` are the place of their 0, 0 in the grid.
    void Show(const Wanted& pixels, const Grid& grid, int x, int y, const Color& color);
    void ShowIn(const Rect& box, const Wanted& pixels, const Color& tint); // fills the box with them
    bool ShowsNothing(const Rect& box, const Color& tint) const;           // of what would fill the box
    // Draws a large picture in parts. `box` is the place of the whole picture.
    void DrawParts(const Picture& picture, const Rect& box, const Color& tint);
    struct SizeOfParts {
        PixelSize Whole;
        float Scale; // see KeptScale
        bool operator==(const SizeOfParts&) const = default;
        std::vector<Place> All() const;
        PixelKey KeyOf(const Picture& picture, const Place& part, const Color& tint) const;
    };
    void ShowPart(const Wanted& pixels, const Grid& grid, const Place& part, const Color& tint);
    static PixelsRef MakePart(const Picture& picture, PixelSize whole, const Place& part);
    // For a picture that is filled like a clock's face.
    void DrawPie(const PixelsRef& kept, const Rect& box, const PictureStyle& style);

    // --- Texts
    bool TakeTimeForText(size_t length); // for a new text of that length; false when this frame has no time left
    void ShowText(const TextLayout& text, Vector2 corner, const PixelsRef& pixels, const Color& color);
    void ShowTextLater(const TextLayout& text, Vector2 corner, const Color& color);

    // --- The steps that the frame consists of
    // Copies pixels with their 0, 0 at `x`, `y`. A mask is drawn in the colour; other pixels are multiplied by it.
    void AddCopy(const Wanted& wanted, int x, int y, const Color& color);
    // `pixel` is the box that the first pixel fills, in the caller's units.
    void AddStretched(const Wanted& wanted, const Rect& pixel, const Color& color);
    void AddTurnedMask(const KeptPixels& pixels, const Rect& pixel, const Color& color);
    static PixelStep Copied(const State& state, const PixelsRef& pixels, int x, int y, const Color& color);
    static PixelStep Stretched(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color);
    static PixelStep Turned(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color);
    // Draws something that isn't kept, in the caller's units. If the last frame had something with the same look, its
    // pixels are used again. With AnyCore the function must own all that it uses. With ThisOne it is called before
    // DrawOnce returns.
    enum class On { AnyCore, ThisOne };
    template <typename Draw>
    void DrawOnce(const Place& around, uint64_t look, float opacity, Draw draw, On core = On::AnyCore);

    void Open(int width, int height);
    void Finish() const;

    struct Frame;
    int width = 0, height = 0;
    float restScale = 1;
    std::optional<double> patience;
    State state;
    std::vector<State> saved;
    std::unique_ptr<Frame> frame;
};
