// The name that pops up beside an icon that was tapped, on the background of its grade. Any release of the pointer and
// any closing of windows hides it again.
#pragma once

#include "engine/Component.h"

class Text;
class _TextData_ItemInfo_New;

class SimpleNamingCon : public Component {
public:
    Ref<SceneObject> SimpleExplain; // with the background on it
    Ref<Text> Text_SimpleExplain;

    // In the next frame, when `picture` is shown by then: the name in rich text, and the sprite of its grade.
    void ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                  const std::string& background);
    // For an item that the player owns, with its step or count, and for one of the table. Nothing for what is gone, nor
    // where the name stands beside the icon anyway.
    void ClickItemIcon(uint64_t uItemUnique, const Ref<SceneObject>& IconObj);
    void ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType, const Ref<SceneObject>& IconObj);
    // The same when the mouse has rested on it for a moment.
    void NameSoon(std::function<void()> name);
    void SimpleExplainOff();
    // Puts a tag where it touches what it names: above it, below it or at a side, wherever nothing else is read or
    // pressed, and never over the edge of the screen.
    static void StandBeside(SceneObject& tag, const SceneObject& named);

    SimpleNamingCon() : Component(Steps::None) {}

private:
    void ShowItem(const _TextData_ItemInfo_New& row, const std::string& name, const Ref<SceneObject>& icon);
    Routine Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background);
};
