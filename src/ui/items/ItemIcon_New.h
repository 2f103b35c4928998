// The square picture of an item, a cost, a reward or a skill. Nearly every window has some.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Button;
class Image;
class ItemLiveData_New;
class ItemMarks;
class SimplePresetIcon;
class Text;
class _TextData_ItemInfo_New;
struct Sprite;
enum class AtlasType : int32_t;
enum class enum_CostType : int32_t;
enum class enum_ItemIcon_Type : int32_t;
enum class enum_ItemRank_Harvolen : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// What the icon shows.
enum class ItemIcon_New_enum_SettingType : int32_t { Item = 0, Cost = 1, Skill = 2, Direct = 3, None = 4 };

class ItemIcon_New : public Component {
public:
    // --- What it shows
    void Init(); // shows nothing
    // An item that the player owns; null empties the icon.
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData);
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, enum_ItemIcon_Type iUIType);
    // An item of the table. upOrCnt is the enhancement of equipment, or the count of other items.
    void SetItemIcon(int _index, bool _boundType = false, int upOrCnt = 0);
    void SetItemIcon(int _index, bool _boundType, int upOrCnt, enum_ItemIcon_Type iUIType);
    // An item that the player could buy or get: like owned ones, it is marked when it is for other classes.
    void SetOffered(int item, bool isBound);
    void SetSkill(int skill, int level); // if the table doesn't have that level, the skill's first level is shown
    void SetDirectly_Goods(enum_CostType goods, uint32_t var); // an amount of a currency
    // Any picture with a count. For a thing of a grade, SetGradeBg follows.
    void SetDirectly(const std::string& sprite, int64_t count, AtlasType atlasType);

    // --- Marks around the picture. The type decides which of them are shown; Null has none.
    void SetUpImage_New(enum_ItemIcon_Type type);
    // mark: with look=locked-thing in the layout, which has the picture of what is locked
    static void DrawLock(const Ref<Image>& mark, bool isLocked);
    void SetGradeBg(int _Rank);
    void SetColor(const Color& color);
    // Marks what is bought automatically. Called again, it hides the mark, as does whatever the icon shows next.
    void Set_AutoBuy(bool IsOn);

    // --- Covers over the picture
    void SetFail(bool IsOn); // something has failed
    void SetBlur(bool IsOn); // it can't be chosen
    void Set_ETC_Image(bool IsOn);
    void ClearETC_Image(); // hides both covers

    // --- The text in its corner: how many there are, or "+3" for the enhancement of equipment, as NumberInCorner says
    // (ItemMarks.h). The icon writes that by itself; a window may write another number or text after it.
    void SetText_UpCount_Custum(int64_t UpOrCount);
    void SetDirectly_Text(const std::string& strMsg);
    static std::string SetUporCnt(int64_t count); // how many there are: CountInCorner (CountTexts.h)

    // --- Presses. If the icon is part of a button, the button handles them
    void ClickItemIcon();
    void OpenDetail();
    void ClickLockItem();
    void ButtonCheck(); // finds out whether the icon is part of a button

    std::shared_ptr<ItemLiveData_New> LiveData;
    const _TextData_ItemInfo_New* itemInfo = nullptr;
    int UpOrCnt = 0; // the step of equipment, the level of a skill, the count of any other item
    int index = 0;   // index of the item or the skill
    bool boundType = false;
    enum_UICon_Item_DetailOpenType OpensAs;       // a press opens the details as from there
    std::string SpriteName;                       // name of the picture, if the icon shows no item
    ItemIcon_New_enum_SettingType _E_SettingType; // what kind of thing it shows
    int GradeBg_Rank = 0;                         // the rank whose background is shown

    Ref<SimplePresetIcon> _SimplePresetIcon;
    Color Color_NonItem_BackGround = Color::White;
    Ref<Image> Image_Button; // receives the presses
    Ref<Button> Button_Base;
    Ref<Image> Image_ItemIcon, Image_Element_BackGround;
    Ref<Image> Image_Equip, Image_Quick, Image_GradeBg, Image_Lock;
    Ref<Image> Image_AutoBuy;
    Ref<SceneObject> _Obj_ETC; // holds the covers
    Ref<Image> _Image_Fail, _Image_Blur;
    Ref<Image> EFF_Rank;
    Ref<ItemMarks> _ItemMarks; // those that the icons of older windows have, too
    Ref<Text> Text_Up;
    List<Ref<SceneObject>> _Eff_TranscendenceItem; // effects for transcendent items of the ranks Rare, Hero and Legend
    // The material of the glow for each rank that has one.
    static const Dictionary<enum_ItemRank_Harvolen, std::string> itemRankEffList;

    ItemIcon_New();

protected:
    void Created() override;
    void Enabled() override;

private:
    void SetListItem(enum_ItemIcon_Type iUIType);
    void ShowEmptyLook();
    void Forget(); // forgets the item that was shown
    void HideMarks();
    // For pictures that show no item; smallerBy: how much smaller than its frame the picture is.
    void BeginPicture(float smallerBy);
    void SetPicture(const std::shared_ptr<Sprite>& sprite); // for all but skills, see ShowSkillPicture
    void SetUpImage_Equip();
    void Set_UpImageLock(bool alsoOpen);
    void ShowCover(const Ref<Image>& cover, bool on);
    void SetText_UpCount(bool alsoOfStacks);
    Ref<Button> ParentButton() const;
};
