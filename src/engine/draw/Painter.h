// Draws a frame into memory: boxes, pictures, texts, lines.
//
// Units are those of the caller, y down. Begin starts a frame; Save and Restore enclose changes of place, clip and
// opacity. Whatever takes long to draw is kept as pixels and only copied from then on.
//
// The calls only note what is to be seen. Pixels are put together when somebody looks at them, and only where something
// else is to be seen than before, so a frame that begins with Clear and repeats the last one costs next to nothing.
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
    Color Tint; // multiplies the picture; above 1 it brightens
    PictureFill Fill = PictureFill::None;
    float Amount = 1; // part that is shown, 0..1
};

// A function that draws. It is copied where that happens later, on another core: so it owns what it uses.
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
    // In pixels.
    Painter(int width, int height);
    ~Painter();
    Painter(const Painter&) = delete;
    Painter& operator=(const Painter&) = delete;
    // Keeps nothing of the old picture.
    void Resize(int width, int height);
    // Both are of one size. What looks the same in the other's picture needn't be drawn into it again.
    void SwapPictures(Painter& other);
    int Width() const { return width; }
    int Height() const { return height; }

    // From now on a frame waits for what it shows for the first time only until it has lasted for so many seconds, and
    // draws new texts so long. The rest comes softly in one of the next frames. Without, every frame is whole.
    void SetPatience(std::optional<double> seconds) { patience = seconds; }
    std::optional<double> Patience() const { return patience; }
    bool IsIncomplete() const;  // something still comes
    double TimeOfWhole() const; // about so many seconds a picture takes that shows nothing of the last one

    // `scale` is the number of pixels per unit at which things stand still. Pictures and texts are sharpest there; what
    // is scaled further, such as a window that pops up, reuses those pixels.
    void Begin(float scale = 1);
    void Clear(const Color& color);

    void Save();
    void Restore();
    void Translate(Vector2 by);
    void Scale(Vector2 by);
    void Rotate(float degrees); // clockwise
    void Clip(const Rect& area);
    // Multiplies the alpha of everything drawn.
    void Fade(float opacity);
    // False when nothing of an area can show: outside the clip, or faded out.
    bool IsVisible(const Rect& area) const;
    // The same for what a picture shows by now, and a little more: who moves may reach further the next moment.
    bool IsVisible(const LayeredPicture& picture, Vector2 at) const;

    void FillBox(const Rect& box, const Color& color);
    void DrawLine(Vector2 from, Vector2 to, const Color& color, float lineWidth = 1);
    void DrawLines(const std::vector<Vector2>& points, const Color& color, float lineWidth = 1, bool closed = false);
    void FillPolygon(const std::vector<Vector2>& points, const Color& color);
    void FillEllipse(const Rect& box, const Color& color);
    void DrawPicture(const Picture& picture, const Rect& box, const PictureStyle& style = {});
    // The text with the corner of its own box at `corner`; colours in its markup hold over `color`.
    void DrawText(const TextLayout& text, Vector2 corner, const Color& color, const TextEffect& effect = {});

    // Art that is kept as pixels under a key of the caller's. `area` surrounds it; it is drawn in the same units.
    void DrawKept(uint64_t key, const Rect& area, const ArtRecipe& draw, const Color& tint = {});
    // What it shows by now, with its 0, 0 there; nothing before it was made.
    void DrawLayered(const LayeredPicture& picture, Vector2 at, const Color& tint = {});
    // Vector art that looks different each time.
    void DrawArt(const Rect& area, const std::function<void(ArtPen&)>& draw);
    // Pixels that are worked out, in a box of pixels or the whole picture, from what lies there by then. `look` is
    // another one (see NewLook) whenever they are; work that `covers` reads nothing and leaves nothing out. What it
    // uses stays as it is until the picture has been looked at.
    void DrawPixels(uint64_t look, bool covers, PixelWork work, const PixelBox& box = {0, 0, 1 << 20, 1 << 20});

    // Rows of 32-bit pixels, alpha in the highest byte.
    const uint8_t* Pixels() const;
    // Grows by one whenever pixels have changed, which lie in these boxes.
    uint64_t Version() const;
    const std::vector<PixelBox>& Changed() const;
    int BytesPerRow() const;
    Color PixelAt(int x, int y) const;
    // Writes a PNG; false when the file can't be written.
    bool SavePicture(const std::string& path) const;

    // Memory for kept pixels, shared by all painters.
    static void SetCacheSize(size_t bytes);

private:
    struct State {
        double XX = 1, YX = 0, XY = 0, YY = 1, X0 = 0, Y0 = 0;
        float Opacity = 1;
        int Left = 0, Top = 0, Right = 0, Bottom = 0; // what shows, in pixels
    };

    // --- Where things lie in the picture
    struct Place {
        int X, Y, Width, Height;
    };
    bool IsUpright() const { return state.XY == 0 && state.YX == 0 && state.XX > 0 && state.YY > 0; }
    bool IsAtRest() const;
    Place Snap(const Rect& box) const;
    Place Around(const Rect& box) const { return Around(state, box); } // of a turned one, too
    static Place Around(const State& state, const Rect& box);
    PixelBox Seen(const Place& place) const;

    // --- Pictures, which are kept as pixels
    struct Coming;
    // What is kept for a key, or who draws it.
    struct Wanted {
        PixelsRef Pixels;
        std::shared_ptr<Painter::Coming> Coming = nullptr;
        float Strength = 1;             // of what comes softly
        const PixelsRef& Await() const; // whatever the patience is
    };
    // The size in pixels that an area is kept in, and where it stands when nothing turns or scales it.
    Place KeptBox(const Rect& area) const;
    float KeptScale() const;
    // The pixels for a key. Only where there are none, `makeDraw` is called: it returns the function that draws them,
    // which owns all that it uses, since another core may do so.
    template <typename MakeDraw>
    Wanted FindPixels(const PixelKey& key, MakeDraw makeDraw);
    template <typename MakeDraw>
    Wanted FindKept(uint64_t id, const Rect& box, const Color& tint, MakeDraw makeDraw);
    template <typename MakeDraw>
    void DrawKeptPixels(uint64_t id, const Rect& box, const Color& tint, MakeDraw makeDraw);
    // Of a large picture, whose whole fills the box.
    void DrawParts(const Picture& picture, const Rect& box, const Color& tint);
    void DrawPart(const Picture& picture, const Rect& box, const Place& whole, const Place& part, const Color& tint);
    static PixelsRef MakePart(const Picture& picture, const Place& whole, const Place& part);
    void DrawPie(const PixelsRef& kept, const Rect& box, const PictureStyle& style); // a round fill

    // --- Texts
    bool TakeTimeForText(size_t length); // for one more that is new; false when this frame has none left
    void ShowText(const TextLayout& text, Vector2 corner, const PixelsRef& pixels, const Color& color);
    void ShowTextLater(const TextLayout& text, Vector2 corner, const Color& color);

    // --- The steps that the frame consists of
    // Pixels whose place is at `x`, `y`; a mask gets the colour, others are multiplied by it.
    void AddCopy(const Wanted& wanted, int x, int y, const Color& color);
    // `pixel` is the box in units that pixel 0, 0 takes up.
    void AddStretched(const Wanted& wanted, const Rect& pixel, const Color& color);
    void AddTurnedMask(const KeptPixels& pixels, const Rect& pixel, const Color& color);
    static PixelStep Copied(const State& state, const PixelsRef& pixels, int x, int y, const Color& color);
    static PixelStep Stretched(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color);
    static PixelStep Turned(const State& state, const PixelsRef& pixels, const Rect& pixel, const Color& color);
    // Draws what isn't kept, with the units of the caller. The pixels of the last frame serve again for the same look.
    // Any core may draw it, if it owns what it uses; else it is done before the call returns.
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
