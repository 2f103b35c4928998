// The square that shows an item, a cost, a reward or a skill. Nearly every window has some.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Button;
class Image;
class ItemLiveData_New;
class SimplePresetIcon;
class Text;
class _TextData_ItemInfo_New;
class interface_ShowFuntion;
enum class AtlasType : int32_t;
enum class enum_CostType : int32_t;
enum class enum_ItemIcon_Type : int32_t;
enum class ItemIcon_New_enum_SettingType : int32_t;

// The marks on the picture: it is worn; in a quick slot; for other classes; for a higher level, or not used here;
// locked. Another one is named here and placed in the layouts, and the rule for when it shows stands in
// ItemIcon_New_Marks.cpp.
#define MARKS_OF_ITEM Image_Equip, Image_Quick, Image_Ristricted, Image_NotWearable, Image_Lock

class ItemIcon_New : public Component {
public:
    // --- What it shows
    void Init(); // nothing
    // What the player owns; none empties it.
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData);
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, enum_ItemIcon_Type iUIType);
    // An item of the table, with its step or count.
    void SetItemIcon(int _index, bool _boundType = false, int upOrCnt = 0);
    void SetItemIcon(int _index, bool _boundType, int upOrCnt, enum_ItemIcon_Type iUIType);
    void SetSkill(int skill, int count, int level);            // at its first level where the table lacks this one
    void SetDirectly_Goods(enum_CostType goods, uint32_t var); // an amount of a currency
    void SetDirectly(const std::string& sprite, int64_t count, AtlasType atlasType); // any picture with a count

    // --- Its marks. The type says which there are; with Null there are none.
    void SetUpImage_New(enum_ItemIcon_Type type);
    void HideWearMarks(); // where it is shown for something else than to be worn; until the next item
    static void DrawLock(const Ref<Image>& mark, bool isLocked);
    void SetGradeBg(int _Rank);
    void SetColor(const Color& color);

    // --- The text in its corner: how many there are, or "+3" for the enhancement of equipment. The icon writes that by
    // itself; a window may write another number or text after it.
    void SetText_UpCount_Custum(int64_t UpOrCount);
    void SetDirectly_Text(const std::string& strMsg);
    static std::string SetUporCnt(int64_t count); // its ShortAmount; nothing for none

    // --- Presses. Inside of a button the icon only passes them on.
    void ClickItemIcon();
    void OpenDetail();
    void ClickLockItem();
    void ButtonCheck(); // whether it is inside of one

    // --- The tag of the chosen item, see ShowFuntion.h
    static void ShowFuntion(); // draws it anew
    static std::shared_ptr<interface_ShowFuntion> _interface_ShowFuntion;

    std::shared_ptr<ItemLiveData_New> LiveData;
    const _TextData_ItemInfo_New* itemInfo = nullptr;
    int UpOrCnt = 0; // the step of equipment, the level of a skill, the count of any other item
    int index = 0;   // of the item or the skill
    bool boundType = false;
    std::string SpriteName;                       // of a picture that is no item
    ItemIcon_New_enum_SettingType _E_SettingType; // what kind of thing it shows
    int GradeBg_Rank = 0;                         // of the background

    Ref<SimplePresetIcon> _SimplePresetIcon;
    Color Color_NonItem_BackGround = Color::White;
    Ref<Image> Image_Button; // what takes its presses
    Ref<Button> Button_Base;
    Ref<Image> Image_ItemIcon, Image_Element_BackGround;
    Ref<Image> MARKS_OF_ITEM;
    Ref<Image> Image_GradeBg;
    Ref<Image> _Image_Damage, EFF_Rank;
    Ref<Text> Text_Up, Text_UseLevel;
    Ref<SceneObject> Obj_UseLevel;                 // the box around the level
    List<Ref<SceneObject>> _Eff_TranscendenceItem; // for rare things, those of heroes and of legends
    // Materials of EFF_Rank.
    List<std::string> itemRankEffList{"ItemRank_Legend", "ItemRank_Hero", "ItemRank_Rare", "ItemRank_Cash"};

    ItemIcon_New();

protected:
    void Created() override;
    void Enabled() override;

private:
    void SetListItem(enum_ItemIcon_Type iUIType);
    void ShowEmptyLook();
    void Forget(); // the item that it held
    void HideMarks();
    void BeginPicture(float smallerBy); // for what is no item; the picture is that much smaller than its frame
    void SetPicture(const std::string& sprite, AtlasType atlas);
    void SetUpImage_Equip();
    void Set_UpImageLock(bool alsoOpen);
    void SetText_UpCount(bool alsoOfStacks);
    Ref<Button> ParentButton() const;
};
