// Every text of the layouts can be read on the pictures below it, in each look that they can have.
#include "EngineTest.h"

#include "art/GroundsOfText.h"
#include "art/Ink.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/template/Templates.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/widgets/Alarm.h"

#include <filesystem>

namespace {
// What a sprite of that size looks like at a place, which is said in parts of the size from the lower left corner.
const Painter& DrawnLook(const std::string& sprite, Vector2 size) {
    // The looks stay in this map until the program ends. Nothing is taken out of it, so the
    // references handed out remain valid, and Mix can keep pointers to several of them at once.
    static std::map<std::tuple<std::string, int, int>, std::unique_ptr<Painter>> all;
    // Sizes are rounded, so that few looks are drawn.
    const auto nearly = [](float side) { return std::clamp((int(side) + 15) / 16 * 16, 16, 480); };
    // The whole-number division rounds up to a multiple of 16: 50 becomes 64, 64 stays. A side of
    // 0 becomes 16, and one of 1920 is cut to 480, so a very wide picture is looked at in other
    // proportions than it has on the screen.
    const int width = nearly(size.X), height = nearly(size.Y);
    std::unique_ptr<Painter>& drawn = all[{sprite, width, height}];
    if (!drawn) {
        drawn = std::make_unique<Painter>(width, height);
        drawn->DrawPicture(*SpriteArt::Find(sprite), {0, 0, float(width), float(height)});
    }
    return *drawn;
}
// Places count upwards from the lower left corner, rows of pixels downwards from the top, so the
// height is turned round: in a look of 480 by 96, the place {0.5, 0.6} is the pixel 240, 38.
Color PixelAt(const Painter& look, Vector2 at) {
    return look.PixelAt(int(at.X * float(look.Width())), int((1 - at.Y) * float(look.Height())));
}
Color LookOf(const std::string& sprite, Vector2 size, Vector2 at) {
    return PixelAt(DrawnLook(sprite, size), at);
}
// Boxes {0, 0, 10, 10} and {6, 4, 10, 10} share {6, 4, 4, 6}. Boxes that don't meet give a
// negative width or height, which is not corrected here.
Rect Shared(const Rect& a, const Rect& b) {
    const float left = std::max(a.X, b.X), low = std::max(a.Y, b.Y);
    return {left, low, std::min(a.X + a.Width, b.X + b.Width) - left, std::min(a.Y + a.Height, b.Y + b.Height) - low};
}
// Parts of a step are cut off, not rounded, so 0.5 is written as 7F. The opacity is left out.
std::string CodeOf(const Color& color) {
    return fmt::format("#{:02X}{:02X}{:02X}", int(color.R * 255), int(color.G * 255), int(color.B * 255));
}

// GoThrough walks a layout and gathers its pictures in `grounds`. Check asks that for the sets of
// layers that can lie below a text, has Mix blend each set into one colour, and compares it with
// the letters. What is found adds up over all layouts and is reported only at the end.
class GroundsTest : public EngineTest {
protected:
    using Layers = GroundsOfText::Layers;

    // Goes through an object and its children in the order of drawing: notes each picture, and checks each text against
    // those before it. `seen` is what no list around them cuts off.
    void GoThrough(SceneObject& object, Rect seen) {
        // Returning here leaves out the children as well.
        if (object.Name() == HiddenAreaName || object.Name().starts_with("Prefab")) return; // are never seen there
        // `seen` is a copy, so the narrower box holds for this object and all below it, but not
        // for its siblings.
        if (object.GetComponent<Mask>()) seen = Shared(seen, object.Rectangle()->ScreenBox());
        const auto image = object.GetComponent<Image>();
        // A picture that moves or fades is no lasting ground. Only the picture itself is passed
        // over: the object's text and children are still looked at.
        const bool isPassing = object.GetComponent<Animation>() || object.GetComponent<SceneTween>();
        if (image && image->Alpha() > 0 && !isPassing && !image->SpriteName().starts_with("Eff_")) {
            const Rect box = image->Rectangle().ScreenBox();
            // This must come before the object's own text and its children, as Below may hold only
            // what is drawn earlier. The whole box is kept for the scale of the sprite, the shared
            // one to tell which points it covers.
            grounds.Below.push_back({image.Get(), box, Shared(box, seen), image->SpriteName()});
        }
        // Outlined texts are left out, because Check compares nothing but the colour of the
        // letters with the ground.
        if (const auto text = object.GetComponent<Text>(); text && text->Alpha() > 0 && text->Effect().Outline <= 0)
            Check(*text, seen);
        for (int i = 0; i < object.ChildCount(); ++i) GoThrough(*object.Child(i), seen);
    }

    // The middle of the text's letters first, then eight points around it.
    static std::vector<Vector2> PointsOf(Text& text) {
        // Without letters there are no bounds to take points from, so two syllables are put in.
        // They then also stand as the text in the message of Check.
        if (text.PlainText().empty()) text.SetText("글자");
        // The letters' bounds are measured down from the top of the box, the box itself up from
        // its lower edge. With a box {100, 200, 80, 30} and ink {10, 5, 60, 20} the middle is at
        // 140, 215.
        const Rect ink = text.Layout().Bounds(), box = text.Rectangle().ScreenBox();
        std::vector<Vector2> points;
        // Both lists begin with 0.5, so that the first of the nine points is the middle. Check
        // relies on this order.
        for (const float x : {0.5f, 0.2f, 0.8f})
            for (const float y : {0.5f, 0.3f, 0.7f})
                points.push_back({box.X + ink.X + ink.Width * x, box.Y + box.Height - ink.Y - ink.Height * y});
        return points;
    }
    // The colour that these layers show together, on the average of the points. None if a part of it is transparent.
    static std::optional<Color> Mix(const Layers& layers, const std::vector<Vector2>& points) {
        Color mixed = Color::Black;
        // The share of what lies behind all layers that still shines through, averaged over the
        // points.
        float open = 0;
        const float part = 1 / float(points.size());
        std::vector<const Painter*> drawn(layers.size()); // searched for once, not for each point
        for (const Vector2 point : points) {
            Color seen = Color::Black;
            float shines = 1;
            for (size_t i = 0; i < layers.size(); ++i) {
                const auto& [picture, box, visible, sprite] = layers[i];
                // A layer that is cut off at this point neither colours it nor makes it less open.
                if (!visible.Contains(point)) continue;
                const Color tint = picture->GetColor();
                // A picture without a sprite counts as a plain area in its tint.
                Color own = Color::White;
                if (!sprite.empty()) {
                    if (!drawn[i]) drawn[i] = &DrawnLook(sprite, {box.Width, box.Height});
                    // The place is taken within the whole box, not its visible part, so that a
                    // picture cut off by a list keeps its scale.
                    own = PixelAt(*drawn[i], {(point.X - box.X) / box.Width, (point.Y - box.Y) / box.Height});
                }
                // Layers run from the lowest up, and each covers those before it by its opacity
                // times that of its tint. Another order would give another colour.
                seen = Color::Lerp(seen, {own.R * tint.R, own.G * tint.G, own.B * tint.B, 1}, own.A * tint.A);
                // Two layers of half opacity leave 0.5 * 0.5 = 0.25 open.
                shines *= 1 - own.A * tint.A;
            }
            mixed = {mixed.R + seen.R * part, mixed.G + seen.G * part, mixed.B + seen.B * part, 1};
            open += shines * part;
        }
        // A single one of nine points without any ground leaves 1/9 = 0.11 open, which is already
        // too much for an answer.
        return open < 0.1f ? std::optional(mixed) : std::nullopt;
    }

    // A text is judged once for each ground it can have, so one text may add several to `checked`
    // and several entries to `found`.
    void Check(Text& text, const Rect& seen) {
        const std::vector<Vector2> points = PointsOf(text);
        // A text whose middle is cut off by a list is not judged.
        if (!seen.Contains(points[0])) return;
        for (const Layers& ground : grounds.Of(text, points[0])) {
            const std::optional<Color> colour = Mix(ground, points);
            // What shines through from outside the layout is unknown here, so such a ground is
            // neither counted nor judged.
            if (!colour) continue;
            ++checked;
            const Color ink = Ink::Readable(text.GetColor());
            // Translucent letters let the ground through, so the colour compared is the mixture:
            // at an opacity of 0.5 it lies halfway between ink and ground.
            const float contrast = Ink::Contrast(Color::Lerp(*colour, ink.WithAlpha(1), ink.A), *colour);
            if (contrast >= Ink::Least) continue;
            // The key leaves out the layout, so the same text on the same sprite is told once,
            // with the place where it was found last. A ground has at least one layer here, since
            // Mix gives no colour for an empty one.
            const std::string unreadable = fmt::format("{} “{}” in {} on {}", text.Object().Name(), text.PlainText(),
                                                       CodeOf(text.GetColor()), ground.back().Sprite);
            found[unreadable] = fmt::format("{:.1f} in {}, on {}", contrast, layout, CodeOf(*colour));
        }
    }

    std::string layout;                       // the one that is looked through
    GroundsOfText grounds;                    // of its texts
    std::map<std::string, std::string> found; // texts that can't be read: their contrast, and where
    int checked = 0;                          // texts on their grounds
};
} // namespace

// The rules of GroundsOfText. Each ground is written with all its pictures, from the lowest up.
TEST_F(GroundsTest, AreThePicturesBelowATextAtTheSameTime) {
    // Whole lists are compared below, so the order of the grounds counts, too.
    const struct {
        const char *When, *Layout; // inside a box
        std::vector<std::string> Grounds;
    } cases[] = {
        {"the text is in the picture", "  image hidden sprite=Panel_Card\n    text\n", {"Panel_Card"}},
        {"they are in a row", "  row\n    image sprite=Panel_Card\n    text\n", {""}},
        {"both are always there", "  image sprite=Panel_Card\n  text\n", {"Panel_Card"}},
        {"a picture comes at times",
         "  image sprite=Panel_Card\n  image hidden sprite=Panel_Row\n  text\n",
         {"Panel_Card", "Panel_Card Panel_Row"}},
        {"it comes with another part",
         "  image sprite=Panel_Card\n  box hidden\n    image sprite=Panel_Row\n  text\n",
         {"Panel_Card"}},
        {"the text comes at times", "  image sprite=Panel_Card\n  text hidden\n", {"Panel_Card"}},
        {"it comes in place of another picture",
         "  image sprite=Panel_Card\n  image hidden sprite=Panel_Row\n  text hidden\n",
         {"Panel_Card"}},
        {"it comes in place of a button",
         "  image sprite=Panel_Card\n  button sprite=UI_Btn1\n  text hidden\n",
         {"Panel_Card"}},
        {"code changes the picture", "  image sprite=Tab_Off\n  text\n", {"Tab_Off", "Tab_On"}},
    };
    // All pictures cover the same box and the point lies in its middle, so only the structure of
    // the layout decides, not where things are placed.
    constexpr Rect Everywhere{0, 0, 1, 1};
    const Ref<SceneObject> aside = SceneObject::Create("Aside");
    aside->SetActive(false); // so that nothing wakes up
    for (const auto& each : cases) {
        // The root box is added here, which is why the lines of each case begin with two spaces.
        Templates::SetLayout("Sample", std::string("box\n") + each.Layout);
        const Ref<SceneObject> made = Templates::MakeAsleep("Sample");
        made->SetParent(aside, Keep::Local);
        // Otherwise the layers of the case before would still be among those below this text.
        grounds = {};
        grounds.ShowAll(*made);
        for (const Ref<Image>& image : made->GetComponentsInChildren<Image>(true))
            grounds.Below.push_back({image.Get(), Everywhere, Everywhere, image->SpriteName()});
        std::vector<std::string> told;
        for (const Layers& ground : grounds.Of(*made->GetComponentInChildren<Text>(true), {0.5f, 0.5f})) {
            List<std::string> sprites;
            for (const GroundsOfText::Layer& layer : ground) sprites.Add(layer.Sprite);
            told.push_back(Join(sprites, " "));
        }
        EXPECT_EQ(told, each.Grounds) << each.When;
    }
}

// Needs the content folder in the working directory. Texts that can't be read are gathered first
// and reported after the last layout, so one run names them all.
TEST_F(GroundsTest, LetTextsBeRead) {
    Templates::ReadFolder("content/layout");
    const Ref<RectTransform> screen = RectTransform::Create("Screen");
    screen->SetMeasuredSize({1920, 1080});
    screen->Object().SetActive(false); // so that nothing wakes up
    for (const auto& file : std::filesystem::recursive_directory_iterator("content/layout")) {
        if (file.path().extension() != ".layout") continue;
        // Kept in the fixture, since Check names it in what it notes.
        layout = file.path().stem().string();
        const Ref<SceneObject> made = Templates::MakeAsleep(layout);
        if (!made) continue;
        made->SetParent(Ref<SceneObject>(&screen->Object()), Keep::Local);
        grounds = {};
        grounds.ShowAll(*made);
        // The boxes must be worked out before GoThrough reads them.
        made->Rectangle()->RebuildNow();
        // Begins with a box of 200000 units each way around the origin, so that nothing is cut off
        // before the first mask.
        GoThrough(*made, {-1e5f, -1e5f, 2e5f, 2e5f});
        SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    // If hardly any text were looked at, `found` would be empty as well and the test would pass
    // for nothing.
    EXPECT_GT(checked, 10000);
    for (const auto& [text, where] : found) ADD_FAILURE() << text << ": " << where;
}

// The code can give each of its colours to any text of a window.
TEST_F(GroundsTest, OfWindowsBearEveryColour) {
    for (const char* sprite :
         {"BG_Window", "Panel_Window", "Panel_Card", "Panel_Inner", "Panel_Row", "Panel_RowSelected", "Panel_Title",
          "Panel_Tooltip", "Panel_Hud", "Panel_Input", "Panel_Message", "Tab_Off"}) {
        // The sprites may be translucent, so each is laid over the middle of a window before the
        // colours are compared.
        Color ground = LookOf("Panel_Window", {480, 320}, {0.5f, 0.5f});
        const Color own = LookOf(sprite, {480, 84}, {0.5f, 0.6f});
        // The opacity serves only as the share: a sprite with 0.25 leaves three quarters of the
        // window's colour.
        ground = Color::Lerp(ground, own.WithAlpha(1), own.A);
        for (int colour = 0; colour < ToInt(enum_TextColor::Null); ++colour) {
            const std::string code = TextColours::Get_enum_TextColor(static_cast<enum_TextColor>(colour));
            EXPECT_GE(Ink::Contrast(Ink::Readable(TextColours::GetColorByHexadecimal(code)), ground), Ink::Least)
                << code << " on " << sprite;
        }
    }
}

// The chosen tab is not among the grounds above that must bear every colour; it is held only to
// this one.
TEST_F(GroundsTest, OfTheChosenTabBearsItsYellow) {
    const std::string yellow = TextColours::Get_enum_TextColor(enum_TextColor::Yellow);
    EXPECT_GE(Ink::Contrast(Ink::Readable(TextColours::GetColorByHexadecimal(yellow)),
                            LookOf("Tab_On", {200, 60}, {0.5f, 0.5f})),
              Ink::Least);
}

// The text's colour is compared as it stands, without Ink::Readable. The light of the mouse
// multiplies each channel of the button, as a tint does in Mix.
TEST_F(GroundsTest, OfButtonsBearTheirTextUnderTheMouse) {
    const Color text{0.94f, 0.91f, 0.84f};
    for (const char* button : {"UI_Btn1", "UI_Btn2", "UI_Btn3", "Tab_Off", "Tab_On"}) {
        const Color own = LookOf(button, {220, 64}, {0.5f, 0.5f}), tint = Graphic::LitTint;
        EXPECT_GE(Ink::Contrast(text, {own.R * tint.R, own.G * tint.G, own.B * tint.B}), Ink::Least) << button;
    }
}

// Each tone is compared only with its own ground, so a new tone must be added to this list to be
// looked at.
TEST_F(GroundsTest, OfMessagesBearTheColourOfTheirTone) {
    for (const MessageTone tone : {MessageTone::Good, MessageTone::Bad, MessageTone::News})
        EXPECT_GE(
            Ink::Contrast(Ink::Readable(Alarm::ColourOf(tone)), LookOf(Alarm::GroundOf(tone), {620, 52}, {0.5f, 0.5f})),
            Ink::Least);
}
