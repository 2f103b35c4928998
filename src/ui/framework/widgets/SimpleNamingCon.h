// Shows the name of an icon beside it when the icon was tapped. The background has the colour of the grade. Releasing
// the pointer or closing a window hides the name again.
#pragma once

#include "engine/Component.h"

class Text;
class _TextData_ItemInfo_New;

class SimpleNamingCon : public Component {
public:
    Ref<SceneObject> SimpleExplain; // the tag, with its background
    Ref<Text> Text_SimpleExplain;

    // Shows the name in the next frame, if `picture` is still shown then. `name` is rich text, `background` the sprite
    // of the grade.
    void ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                  const std::string& background);
    // Name an item that the player owns, with its step or count, or an item of the table. Nothing is shown for an item
    // that is gone, or if its name stands beside the icon already.
    void ClickItemIcon(uint64_t uItemUnique, const Ref<SceneObject>& IconObj);
    void ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType, const Ref<SceneObject>& IconObj);
    // Calls `name` after the mouse has rested for a moment, unless SimpleExplainOff comes first.
    void NameSoon(std::function<void()> name);
    void SimpleExplainOff();
    // Places a tag directly at the thing that it names: above, below or at its side, where it covers nothing else that
    // is read or pressed. The tag never reaches beyond the screen.
    static void StandBeside(SceneObject& tag, const SceneObject& named);

    SimpleNamingCon() : Component(Steps::None) {}

private:
    void ShowItem(const _TextData_ItemInfo_New& row, const std::string& name, const Ref<SceneObject>& icon);
    Routine Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background);
};
