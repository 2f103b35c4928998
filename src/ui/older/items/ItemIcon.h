// The icon of an item in the older windows, with its small marks: something that the player owns, something of the item
// table with a step or a count, or any picture. Inside of a button it leaves the presses to it; alone it tells its
// name.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Image;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;

enum class OwnMark { None, Worn, OnQuickSlot };

class ItemIcon : public Component {
public:
    void Init(); // empties it
    // What the player owns, without one of its marks where all have it. Without a row only the picture goes, so what is
    // used again is emptied first.
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, OwnMark without = OwnMark::None,
                     bool bBig = false);
    void SetItemIcon(int index, int upOrCnt, bool bJob);                  // of the table; bJob: tells whose it is
    void SetDirectly(const std::string& sprite, const std::string& text); // any picture
    void SetGradeBg();
    void SetColor(const Color& color);
    void ButtonCheck();
    void ClickItemIcon();

    Ref<Image> Image_ItemIcon; // takes the presses
    Ref<Image> Image_Job, Image_GradeBg;
    Ref<RectTransform> Marks; // a row of the two below
    Ref<SceneObject> Image_Equip, Image_Quick, Image_NotWearable, Image_Lock;
    Ref<Text> Text_Up; // its step or count
    Ref<Text> Text_UseLevel;
    Ref<SceneObject> Obj_UseLevel; // the box around it
    Ref<Text> Text_1Day;           // its last minutes

    std::shared_ptr<ItemLiveData_New> LiveData;       // none: not owned
    const _TextData_ItemInfo_New* itemInfo = nullptr; // none: any picture
    int UpOrCnt = 0;                                  // its step or count
    std::string SpriteName;                           // of any picture
    bool bBig = false;

    ItemIcon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    bool Take(const std::shared_ptr<ItemLiveData_New>& owned, int index, int upOrCnt); // false without a row
    bool IsForOthers() const;                                                          // equipment of other classes
    void ShowOwnMarks(OwnMark without);
    void ShowTableMarks();
    void ShowJob(); // the sign of the one class that can wear it
    void ShowPicture(const std::string& sprite, bool isBig);
    void HideMarks();
    bool IsInButton() const;

    Ref<Image> backing; // on the same object
};
