// Every text of the layouts can be read on the pictures below it, in each look that they can have.
#include "EngineTest.h"

#include "art/Ink.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/template/Templates.h"
#include "engine/template/Widgets.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/MessageTurns.h"

#include <filesystem>

namespace {
// What a sprite of that size looks like at a place, which is said in parts of the size from the lower left corner.
const Painter& DrawnLook(const std::string& sprite, Vector2 size) {
    static std::map<std::tuple<std::string, int, int>, std::unique_ptr<Painter>> all;
    // Sizes are rounded, so that few looks are drawn.
    const auto nearly = [](float side) { return std::clamp((int(side) + 15) / 16 * 16, 16, 480); };
    const int width = nearly(size.X), height = nearly(size.Y);
    std::unique_ptr<Painter>& drawn = all[{sprite, width, height}];
    if (!drawn) {
        drawn = std::make_unique<Painter>(width, height);
        drawn->DrawPicture(*SpriteArt::Find(sprite), {0, 0, float(width), float(height)});
    }
    return *drawn;
}
Color PixelAt(const Painter& look, Vector2 at) {
    return look.PixelAt(int(at.X * float(look.Width())), int((1 - at.Y) * float(look.Height())));
}
Color LookOf(const std::string& sprite, Vector2 size, Vector2 at) {
    return PixelAt(DrawnLook(sprite, size), at);
}
Rect Shared(const Rect& a, const Rect& b) {
    const float left = std::max(a.X, b.X), low = std::max(a.Y, b.Y);
    return {left, low, std::min(a.X + a.Width, b.X + b.Width) - left, std::min(a.Y + a.Height, b.Y + b.Height) - low};
}
std::string CodeOf(const Color& color) {
    return fmt::format("#{:02X}{:02X}{:02X}", int(color.R * 255), int(color.G * 255), int(color.B * 255));
}

class GroundsTest : public EngineTest {
protected:
    struct Layer {
        const Image* Picture;
        Rect Box, Seen; // Box: the whole picture; Seen: what no list cuts off
        std::string Sprite;
    };
    using Layers = std::vector<Layer>; // from the lowest up

    void ShowAll(SceneObject& object) {
        if (!object.ActiveSelf()) hidden.insert(&object);
        object.SetActive(true);
        for (int i = 0; i < object.ChildCount(); ++i) ShowAll(*object.Child(i));
    }
    // Goes through an object and its children in the order of drawing: notes each picture, and checks each text against
    // those before it. `seen` is what no list around them cuts off.
    void GoThrough(SceneObject& object, Rect seen) {
        if (object.Name() == HiddenAreaName || object.Name().starts_with("Prefab")) return; // are never seen there
        if (object.GetComponent<Mask>()) seen = Shared(seen, object.Rectangle()->ScreenBox());
        const auto image = object.GetComponent<Image>();
        const bool isPassing = object.GetComponent<Animation>() || object.GetComponent<SceneTween>();
        if (image && image->Alpha() > 0 && !isPassing && !image->SpriteName().starts_with("Eff_")) {
            const Rect box = image->Rectangle().ScreenBox();
            below.push_back({image.Get(), box, Shared(box, seen), image->SpriteName()});
        }
        if (const auto text = object.GetComponent<Text>(); text && text->Alpha() > 0 && text->Effect().Outline <= 0)
            Check(*text, seen);
        for (int i = 0; i < object.ChildCount(); ++i) GoThrough(*object.Child(i), seen);
    }

    // Whether the object, or a parent of it below `around`, is only shown at times.
    bool IsAtTimes(const SceneObject& object, const SceneObject& around) const {
        for (const SceneObject* at = &object; at != &around; at = at->Parent().Get())
            if (hidden.contains(at)) return true;
        return false;
    }
    enum class Lies { Elsewhere, Below, BelowAtTimes };
    // Where a picture that is drawn before a text is, compared with the text.
    Lies WhereFor(const Text& text, const Image& image) const {
        const SceneObject& picture = image.Object();
        if (text.Object().IsChildOf(picture)) return Lies::Below;
        const SceneObject* around = &picture; // the nearest parent of both
        while (!text.Object().IsChildOf(*around)) around = around->Parent().Get();
        if (around->GetComponent<LayoutGroup>()) return Lies::Elsewhere; // they stand side by side
        const bool isTextAtTimes = IsAtTimes(text.Object(), *around), isPictureAtTimes = IsAtTimes(picture, *around);
        if (!isTextAtTimes && !isPictureAtTimes) return Lies::Below;
        // What is only shown at times takes the place of other parts, but not of the ground of everything there.
        const bool isGround = picture.Parent().Get() == around;
        if (!isGround || (isTextAtTimes && isPictureAtTimes)) return Lies::Elsewhere;
        if (isPictureAtTimes) return Lies::BelowAtTimes;
        return picture.GetComponent<Control>() ? Lies::Elsewhere : Lies::Below; // a text may also stand for a button
    }
    // Code changes the pictures of tabs, buttons and slots.
    static std::vector<std::string> OthersFor(const std::string& sprite) {
        if (sprite == "Tab_Off") return {"Tab_On"};
        if (sprite == "UI_Grade_01") return {"UI_Grade_02", "UI_Grade_03", "UI_Grade_04", "UI_Grade_05", "UI_Grade_06"};
        if (sprite.starts_with("UI_Btn")) return {"UI_Btn1", "UI_Btn2", "UI_Btn3"};
        return {};
    }

    // The middle of the text's letters first, then eight points around it.
    static std::vector<Vector2> PointsOf(Text& text) {
        if (text.PlainText().empty()) text.SetText("글자");
        const Rect ink = text.Layout().Bounds(), box = text.Rectangle().ScreenBox();
        std::vector<Vector2> points;
        for (const float x : {0.5f, 0.2f, 0.8f})
            for (const float y : {0.5f, 0.3f, 0.7f})
                points.push_back({box.X + ink.X + ink.Width * x, box.Y + box.Height - ink.Y - ink.Height * y});
        return points;
    }
    // The colour that these layers show together, on the average of the points. None if a part of it is transparent.
    static std::optional<Color> Mix(const Layers& layers, const std::vector<Vector2>& points) {
        Color mixed = Color::Black;
        float open = 0;
        const float part = 1 / float(points.size());
        std::vector<const Painter*> drawn(layers.size()); // searched for once, not for each point
        for (const Vector2 point : points) {
            Color seen = Color::Black;
            float shines = 1;
            for (size_t i = 0; i < layers.size(); ++i) {
                const auto& [picture, box, visible, sprite] = layers[i];
                if (!visible.Contains(point)) continue;
                const Color tint = picture->GetColor();
                Color own = Color::White;
                if (!sprite.empty()) {
                    if (!drawn[i]) drawn[i] = &DrawnLook(sprite, {box.Width, box.Height});
                    own = PixelAt(*drawn[i], {(point.X - box.X) / box.Width, (point.Y - box.Y) / box.Height});
                }
                seen = Color::Lerp(seen, {own.R * tint.R, own.G * tint.G, own.B * tint.B, 1}, own.A * tint.A);
                shines *= 1 - own.A * tint.A;
            }
            mixed = {mixed.R + seen.R * part, mixed.G + seen.G * part, mixed.B + seen.B * part, 1};
            open += shines * part;
        }
        return open < 0.1f ? std::optional(mixed) : std::nullopt;
    }

    // All grounds that a text can have at that point. The first is the usual one; each of the others differs from it by
    // one layer, which is there only at times or has another picture then.
    std::vector<Layers> GroundsOf(const Text& text, Vector2 point) const {
        std::vector<Layers> grounds(1);
        for (const Layer& layer : below) {
            const Lies lies = layer.Seen.Contains(point) ? WhereFor(text, *layer.Picture) : Lies::Elsewhere;
            if (lies == Lies::Elsewhere) continue;
            const bool isAlwaysThere = lies == Lies::Below;
            std::vector<Layers> others;
            for (const std::string& sprite : isAlwaysThere ? OthersFor(layer.Sprite) : std::vector{layer.Sprite}) {
                others.push_back(grounds[0]);
                others.back().push_back({layer.Picture, layer.Box, layer.Seen, sprite});
            }
            if (isAlwaysThere)
                for (Layers& ground : grounds) ground.push_back(layer);
            grounds.insert(grounds.end(), others.begin(), others.end());
        }
        return grounds;
    }
    void Check(Text& text, const Rect& seen) {
        const std::vector<Vector2> points = PointsOf(text);
        if (!seen.Contains(points[0])) return;
        for (const Layers& ground : GroundsOf(text, points[0])) {
            const std::optional<Color> colour = Mix(ground, points);
            if (!colour) continue;
            ++checked;
            const Color ink = Ink::Readable(text.GetColor());
            const float contrast = Ink::Contrast(Color::Lerp(*colour, ink.WithAlpha(1), ink.A), *colour);
            if (contrast >= Ink::Least) continue;
            const std::string unreadable = fmt::format("{} “{}” in {} on {}", text.Object().Name(), text.PlainText(),
                                                       CodeOf(text.GetColor()), ground.back().Sprite);
            found[unreadable] = fmt::format("{:.1f} in {}, on {}", contrast, layout, CodeOf(*colour));
        }
    }

    std::string layout;                       // the one that is looked through
    Layers below;                             // all pictures that were drawn before the text that is checked
    std::set<const SceneObject*> hidden;      // objects that the layout only shows at times
    std::map<std::string, std::string> found; // texts that can't be read: their contrast, and where
    int checked = 0;                          // texts on their grounds
};
} // namespace

TEST_F(GroundsTest, LetTextsBeRead) {
    Templates::ReadFolder("content/layout");
    const Ref<RectTransform> screen = RectTransform::Create("Screen");
    screen->SetSize({1920, 1080});
    screen->Object().SetActive(false); // so that nothing wakes up
    for (const auto& file : std::filesystem::recursive_directory_iterator("content/layout")) {
        if (file.path().extension() != ".layout") continue;
        layout = file.path().stem().string();
        const Ref<SceneObject> made = Templates::MakeAsleep(layout);
        if (!made) continue;
        made->SetParent(Ref<SceneObject>(&screen->Object()), Keep::Local);
        ShowAll(*made);
        made->Rectangle()->RebuildNow();
        GoThrough(*made, {-1e5f, -1e5f, 2e5f, 2e5f});
        below.clear();
        hidden.clear();
        SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    EXPECT_GT(checked, 10000);
    for (const auto& [text, where] : found) ADD_FAILURE() << text << ": " << where;
}

// The code can give each of its colours to any text of a window.
TEST_F(GroundsTest, OfWindowsBearEveryColour) {
    for (const char* sprite :
         {"BG_Window", "Panel_Window", "Panel_Card", "Panel_Inner", "Panel_Row", "Panel_RowSelected", "Panel_Title",
          "Panel_Tooltip", "Panel_Hud", "Panel_Input", "Panel_Message", "Tab_Off"}) {
        Color ground = LookOf("Panel_Window", {480, 320}, {0.5f, 0.5f});
        const Color own = LookOf(sprite, {480, 84}, {0.5f, 0.6f});
        ground = Color::Lerp(ground, own.WithAlpha(1), own.A);
        for (int colour = 0; colour < ToInt(enum_TextColor::Null); ++colour) {
            const std::string code = TextColours::Get_enum_TextColor(static_cast<enum_TextColor>(colour));
            EXPECT_GE(Ink::Contrast(Ink::Readable(TextColours::GetColorByHexadecimal(code)), ground), Ink::Least)
                << code << " on " << sprite;
        }
    }
}

TEST_F(GroundsTest, OfTheChosenTabBearsItsYellow) {
    const std::string yellow = TextColours::Get_enum_TextColor(enum_TextColor::Yellow);
    EXPECT_GE(Ink::Contrast(Ink::Readable(TextColours::GetColorByHexadecimal(yellow)),
                            LookOf("Tab_On", {200, 60}, {0.5f, 0.5f})),
              Ink::Least);
}

TEST_F(GroundsTest, OfButtonsBearTheirTextUnderTheMouse) {
    const Color text{0.94f, 0.91f, 0.84f};
    for (const char* button : {"UI_Btn1", "UI_Btn2", "UI_Btn3", "Tab_Off", "Tab_On"}) {
        const Color own = LookOf(button, {220, 64}, {0.5f, 0.5f}), tint = Graphic::LitTint;
        EXPECT_GE(Ink::Contrast(text, {own.R * tint.R, own.G * tint.G, own.B * tint.B}), Ink::Least) << button;
    }
}

TEST_F(GroundsTest, OfMessagesBearTheColourOfTheirTone) {
    for (const MessageTone tone : {MessageTone::Good, MessageTone::Bad, MessageTone::News})
        EXPECT_GE(Ink::Contrast(Ink::Readable(MessageTurns::ColourOf(tone)),
                                LookOf(MessageTurns::GroundOf(tone), {620, 52}, {0.5f, 0.5f})),
                  Ink::Least);
}
