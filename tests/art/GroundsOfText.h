// On which pictures a text of a layout can lie. Most of a layout is always there; the rest only comes at times, and
// then often takes the place of something else.
#pragma once

#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"

#include <set>

class GroundsOfText {
public:
    struct Layer {
        const Image* Picture;
        Rect Box, Seen; // Box: the whole picture; Seen: what no list cuts off
        std::string Sprite;
    };
    using Layers = std::vector<Layer>; // from the lowest up

    // Shows the object and all that is inside it, and remembers what the layout only shows at times.
    void ShowAll(SceneObject& object) {
        if (!object.ActiveSelf()) hidden.insert(&object);
        object.SetActive(true);
        for (int i = 0; i < object.ChildCount(); ++i) ShowAll(*object.Child(i));
    }
    Layers Below; // all pictures that are drawn before the text, wherever they are

    // All grounds that a text can have at that point. The first is the usual one; each of the others differs from it by
    // one layer, which is there only at times or has another picture then.
    std::vector<Layers> Of(const Text& text, Vector2 point) const {
        Layers usual; // as far as the layer that is looked at
        std::vector<Layers> others;
        const auto addOther = [&](Layer layer, const std::string& sprite) {
            layer.Sprite = sprite;
            others.push_back(usual);
            others.back().push_back(layer);
        };
        for (const Layer& layer : Below) {
            const Lies lies = layer.Seen.Contains(point) ? WhereFor(text, *layer.Picture) : Lies::Elsewhere;
            if (lies == Lies::BelowAtTimes) {
                addOther(layer, layer.Sprite);
            } else if (lies == Lies::Below) {
                for (Layers& other : others) other.push_back(layer);
                for (const std::string& sprite : OthersFor(layer.Sprite)) addOther(layer, sprite);
                usual.push_back(layer);
            }
        }
        others.insert(others.begin(), usual);
        return others;
    }

private:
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
        // What comes at times takes the place of other parts, but not of the ground of their common parent.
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

    std::set<const SceneObject*> hidden; // objects that the layout only shows at times
};
