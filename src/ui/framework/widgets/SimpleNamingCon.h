// The name that pops up beside an icon that was tapped, on the background of its grade. Any release of the pointer and
// any closing of windows hides it again.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Text;
class _TextData_ItemInfo_New;

class SimpleNamingCon : public Component {
public:
    Ref<SceneObject> SimpleExplain; // with the background on it
    Ref<Text> Text_SimpleExplain;

    // In the next frame, when `picture` is shown by then: the name in rich text, and the sprite of its grade.
    void ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                  const std::string& background);
    // For an item that the player owns, with its step or count, and for one of the table. Nothing for what is gone. It
    // stands where nothing is read or pressed: other items lie around most of them.
    void ClickItemIcon(uint64_t uItemUnique, const Ref<SceneObject>& IconObj);
    void ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType, const Ref<SceneObject>& IconObj);
    // The same when the mouse has rested on it for a moment.
    void NameSoon(std::function<void()> name);
    void SimpleExplainOff();

    SimpleNamingCon() : Component(Steps::None) {}

private:
    void ShowItem(const _TextData_ItemInfo_New& row, const std::string& name, const Ref<SceneObject>& icon);
    Routine Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background,
                 Vector2 place, bool keepsFree);
};
