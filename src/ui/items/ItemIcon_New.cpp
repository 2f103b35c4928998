/*
 * Draws the icon of an item, a currency, a skill or any other picture, and answers presses and the
 * mouse. The setters for items store their fields and end in SetListItem, which draws from them.
 * The others wipe the last item with BeginPicture and then write picture, background and text
 * themselves. What they leave in LiveData, itemInfo and _E_SettingType decides later what a press
 * opens and what the tag under the mouse names, so these have to agree with the picture.
 */
#include "ui/items/ItemIcon_New.h"

#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/SimplePresetIcon.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(ItemIcon_New, Component,
          FIELDS(_SimplePresetIcon, Color_NonItem_BackGround, Button_Base, Image_ItemIcon, Image_Element_BackGround,
                 Image_Equip, Image_Quick, Text_Up, Image_GradeBg, Image_Lock, EFF_Rank, _Eff_TranscendenceItem,
                 _ItemMarks, Image_AutoBuy, _Obj_ETC, _Image_Fail, _Image_Blur),
          ACTIONS(ClickItemIcon, OpenDetail, Set_AutoBuy, SetFail, SetBlur, Set_ETC_Image, ClearETC_Image))
OPTIONAL(ItemIcon_New, Image_AutoBuy, Set_AutoBuy) // for lists of what is bought automatically
OPTIONAL(ItemIcon_New, _Obj_ETC, _Image_Fail, _Image_Blur, SetFail, SetBlur, Set_ETC_Image, ClearETC_Image)

using SettingType = ItemIcon_New_enum_SettingType;
using enum enum_ItemIcon_Type;

namespace {
// The rank of ordinary items, also used for what has no rank.
constexpr int PlainGrade = ToInt(enum_ItemRank_Harvolen::Normal);

// Makes the picture smaller than the frame around it.
void Shrink(const Ref<Image>& picture, float by) {
    // The size is relative to the anchors. If they stretch over the frame, 10 makes the picture 10
    // units narrower and lower than the frame.
    if (picture) picture->Rectangle().SetSizeOverAnchors({-by, -by});
}
} // namespace

ItemIcon_New::ItemIcon_New()
    : Component(Steps::None), OpensAs(enum_UICon_Item_DetailOpenType::BaseInfo), _E_SettingType(SettingType::Item) {}

void ItemIcon_New::Created() {
    // A button set in the layout has priority over one on this object. The touches are taken by
    // the image of that button or, without a button, by the image on this object.
    if (!Button_Base) Button_Base = GetComponent<Button>();
    if (!Image_Button) Image_Button = Button_Base ? Button_Base->GetComponent<Image>() : GetComponent<Image>();
}
void ItemIcon_New::Enabled() {
    // Starts the effects of the background again.
    if (IsShown(Image_GradeBg) && UIManager::instance) SetGradeBg(GradeBg_Rank);
}

static constexpr float UsualEdge = 10, EdgeOfGoods = 30; // how much smaller than its frame the picture is

void ItemIcon_New::Init() {
    Forget();
    if (Image_Button) Image_Button->SetAlpha(0);
    if (Image_ItemIcon) {
        Shrink(Image_ItemIcon, UsualEdge);
        Image_ItemIcon->SetColor(Color::White);
        ShowPart(Image_ItemIcon, false);
    }
    HideMarks();
    ShowPart(Text_Up, false);
    ShowPart(Image_Element_BackGround, false);
    SetGradeBg(PlainGrade);
}

// Leaves _E_SettingType as it was, so whoever calls this or Init sets it where it matters, as
// SetSkill does after a failure.
void ItemIcon_New::Forget() {
    LiveData = nullptr;
    itemInfo = nullptr;
    index = UpOrCnt = 0;
    boundType = false;
    SpriteName.clear();
}
void ItemIcon_New::HideMarks() {
    for (const Ref<Image>& mark : {Image_Equip, Image_Quick, Image_Lock, Image_AutoBuy}) ShowPart(mark, false);
    // Called without a test for null, here as in SetListItem, so each layout has to provide
    // _ItemMarks.
    _ItemMarks->Show(nullptr, nullptr);
    ShowPart(_SimplePresetIcon, false);
}

void ItemIcon_New::SetPicture(const std::shared_ptr<Sprite>& sprite) {
    if (!Image_ItemIcon) return;
    Image_ItemIcon->SetSprite(sprite);
    ShowPart(Image_ItemIcon, true);
}

void ItemIcon_New::SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData) {
    SetItemIcon(liveData, enum_ItemIcon_Type::Basic);
}
void ItemIcon_New::SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, enum_ItemIcon_Type iUIType) {
    LiveData = liveData;
    SpriteName.clear();
    index = liveData ? liveData->index : 0;
    boundType = liveData && liveData->boundType;
    // Null for an empty icon and also for an index that the table lacks. SetListItem shows both as
    // empty.
    itemInfo = liveData ? Items().Find(index) : nullptr;
    // liveData may be null, but itemInfo is only set if it isn't, so testing itemInfo first
    // protects the access to unique.
    if (_SimplePresetIcon) ShowPart(_SimplePresetIcon, itemInfo && _SimplePresetIcon->CheckPreset(liveData->unique));
    UpOrCnt = 0;
    // Equipment with reinforcement 3 gives 3, and a stack of 50 potions gives 50.
    if (itemInfo) UpOrCnt = itemInfo->IsEquipment() ? liveData->reinforcement : liveData->qtx;
    SetListItem(iUIType);
}

void ItemIcon_New::SetItemIcon(int _index, bool _boundType, int upOrCnt) {
    SetItemIcon(_index, _boundType, upOrCnt, enum_ItemIcon_Type::Basic);
}
void ItemIcon_New::SetItemIcon(int _index, bool _boundType, int upOrCnt, enum_ItemIcon_Type iUIType) {
    // Without live data the grade comes from the table, and OpenDetail passes on index, boundType
    // and UpOrCnt instead.
    LiveData = nullptr;
    UpOrCnt = upOrCnt;
    index = _index;
    boundType = _boundType;
    SpriteName.clear();
    itemInfo = Items().Find(index);
    ShowPart(_SimplePresetIcon, false);
    SetListItem(iUIType);
}
void ItemIcon_New::SetOffered(int item, bool isBound) {
    SetItemIcon(item, isBound);
    // Has to follow SetItemIcon, which draws the marks anew through SetListItem.
    _ItemMarks->ShowIfForOthers();
}

// The last step of each item setter, which must have filled LiveData, itemInfo and UpOrCnt before.
// One icon shows different things in turn, so size, visibility and background colour are first put
// back from what a currency or an empty look left behind.
void ItemIcon_New::SetListItem(enum_ItemIcon_Type iUIType) {
    ShowPart(Image_ItemIcon, true);
    Object().SetActive(true);
    Shrink(Image_ItemIcon, UsualEdge);
    if (Image_GradeBg) Image_GradeBg->SetColor(Color::White);
    ButtonCheck();
    _ItemMarks->Show(itemInfo, LiveData.get());
    if (!itemInfo) return ShowEmptyLook();
    SetPicture(UIManager::instance->GetSprite(*itemInfo));
    _E_SettingType = SettingType::Item;
    SetUpImage_New(iUIType);
    // An owned item can have a rank of its own; one from the table has the base grade of its row.
    if (IsShown(Image_GradeBg)) SetGradeBg(LiveData ? LiveData->GetCustumItemRank() : itemInfo->GetBaseCusumGrade());
}
void ItemIcon_New::ShowEmptyLook() {
    ShowPart(Image_ItemIcon, false);
    SetUpImage_New(Null);
    SetGradeBg(PlainGrade);
    if (Image_GradeBg) Image_GradeBg->SetColor(Color_NonItem_BackGround);
    // With None, OpenDetail doesn't take the icon for an item of the table.
    _E_SettingType = SettingType::None;
}

static std::string GetGoodsByLoc(uint32_t sum) { // an amount of a currency
    return MoneyInCorner(sum, MoneyDigits::Plain);
}

// Begins what has no item behind it. OpenDetail asks for LiveData before it looks at
// _E_SettingType, so without Forget a press on a currency could open the item shown before. The
// fields that a setter wants to keep are written after this call.
void ItemIcon_New::BeginPicture(float smallerBy) {
    Object().SetActive(true);
    Forget();
    HideMarks();
    Shrink(Image_ItemIcon, smallerBy);
}

void ItemIcon_New::SetDirectly_Goods(enum_CostType goods, uint32_t var) {
    BeginPicture(EdgeOfGoods);
    SetUpImage_New(Only_ItemIcon);
    SetGradeBg(PlainGrade);
    SetPicture(UIManager::instance->GetSprite_Goods(goods));
    SetColor(Color::White);
    // Comes after SetUpImage_New, whose type decides what is shown around the picture, so that the
    // amount stays visible.
    ShowPart(Text_Up, true);
    SetDirectly_Text(GetGoodsByLoc(var));
    _E_SettingType = SettingType::Cost;
}

void ItemIcon_New::SetSkill(int skill, int level) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(skill, level);
    // If the table lacks, say, level 7, the row found by the skill alone is used. UpOrCnt then
    // gets the level of that row, not 7.
    if (!row) row = skills.GetBasicSkillData(skill);
    if (!row) {
        Log::Error("ItemICon SetSkill - Error {} / {}", skill, level);
        Init();
        // Init alone would leave an empty frame. The object is switched on again by the next
        // setter that finds something to show.
        Object().SetActive(false);
        _E_SettingType = SettingType::None;
        return;
    }
    BeginPicture(UsualEdge);
    ShowSkillPicture(Image_ItemIcon, *row);
    ShowPart(Image_ItemIcon, true);
    SetColor(Color::White);
    SpriteName = row->Skill_Icon;
    UpOrCnt = row->iSkill_Level;
    SetUpImage_New(Only_ItemIcon);
    _E_SettingType = SettingType::Skill;
    // index, like SpriteName and UpOrCnt above, is written after BeginPicture, because Forget
    // clears all three.
    index = skill;
    SetGradeBg(PlainGrade);
}

void ItemIcon_New::SetDirectly(const std::string& sprite, int64_t count, AtlasType atlasType) {
    BeginPicture(UsualEdge);
    if (IsShown(Image_GradeBg)) SetGradeBg(PlainGrade);
    if (Image_ItemIcon) {
        SpriteName = sprite;
        if (!sprite.empty()) SetPicture(UIManager::instance->GetSprite(sprite, atlasType));
        // An empty name leaves the old sprite in place but makes it transparent, so only
        // background and count are seen. The next call with a name makes it opaque again.
        Image_ItemIcon->SetColor(Color::White.WithAlpha(sprite.empty() ? 0 : 1));
    }
    ShowPart(Text_Up, true);
    // The count goes into the text only; UpOrCnt stays at the 0 from Forget.
    SetDirectly_Text(SetUporCnt(count));
    _E_SettingType = SettingType::Direct;
}

// Inside a button the press is handed on, so a row of a list reacts as if it had been pressed
// itself. An empty icon has its picture hidden and does nothing.
void ItemIcon_New::ClickItemIcon() {
    if (Ref<Button> around = ParentButton())
        around->Click();
    else if (IsShown(Image_ItemIcon))
        OpenDetail();
}
void ItemIcon_New::OpenDetail() {
    // The details of this item are open already. Opened from here, they would lack some of their buttons.
    const auto details = Object().GetComponentInParent<ItemDetailCon_Base>();
    if (details && details->itemIcon.Get() == this) return;
    // Owned items open with their live data, those of the table with index, bound state and count.
    // Currencies, skills and direct pictures match neither case, so nothing opens.
    if (LiveData && LiveData->index != 0)
        UIManager::instance->UIOpen_DetailItem(LiveData, OpensAs);
    else if (_E_SettingType == SettingType::Item && itemInfo)
        UIManager::instance->UIOpen_DetailItem(itemInfo->iItem_Index, boundType, UpOrCnt, OpensAs);
}

// Looks at the direct parent only; a button further out doesn't count.
Ref<Button> ItemIcon_New::ParentButton() const {
    Ref<SceneObject> parent = Object().Parent();
    return parent ? parent->GetComponent<Button>() : nullptr;
}
void ItemIcon_New::ClickLockItem() {
    // Only sends the request and leaves the mark as it is. Items of the table have no unique
    // number to send, so nothing happens for them.
    if (LiveData) Game().networkMain->ItemLock(LiveData->unique);
}

// Inside a button, the icon's own button and touches are switched off so that the press reaches
// the one around it. SetListItem calls this each time, so a move to another parent takes effect
// with the next item.
void ItemIcon_New::ButtonCheck() {
    bool isOwn = !ParentButton();
    if (Button_Base) Button_Base->SetEnabled(isOwn);
    if (Image_Button) Image_Button->TakesTouches = isOwn;
}

// --- Under the mouse

// The icon that the mouse points at: the one that the control belongs to, or the only one in it. Rows that name their
// item get no tag, which SimpleNamingCon sees.
static Ref<ItemIcon_New> PointedIcon(const Control& control) {
    const SceneObject& object = control.Object();
    if (const Ref<SceneObject> parent = object.Parent())
        if (const Ref<ItemIcon_New> own = parent->GetComponent<ItemIcon_New>()) return own;
    const List<Ref<ItemIcon_New>> inside = object.GetComponentsInChildren<ItemIcon_New>(true);
    // With two or more icons inside, it is open which one is meant, so there is no tag.
    return inside.Count() == 1 ? inside[0] : nullptr;
}
// The constant is there for its initialiser, which registers the handler when the program starts.
// There may be no UIManager at that time, so the handler looks for it at each call.
static const int pointedIsNamed = Control::Pointed.Add([](Control& control, bool on) {
    const Ref<SimpleNamingCon> tag = UIManager::instance ? UIManager::instance->SimpleNamingCon_ : nullptr;
    const Ref<ItemIcon_New> icon = tag ? PointedIcon(control) : nullptr;
    if (!icon) return;
    // Takes the tag away when the mouse leaves, and also over an icon without an item, such as a
    // currency or a skill, whose itemInfo is null.
    if (!on || !IsShown(icon->Image_ItemIcon) || !icon->itemInfo) return tag->SimpleExplainOff();
    tag->NameSoon([tag, icon] {
        // By the time this runs, the icon may be gone or show something without an item, so both
        // are tested again.
        if (!icon || !icon->itemInfo) return;
        // An item in the inventory is named by its unique number. One that isn't there, even if it
        // has live data, is named from its table row.
        if (icon->LiveData && Game().inventoryItems_New.Contains(icon->LiveData->unique))
            tag->ClickItemIcon(icon->LiveData->unique, &icon->Object());
        else
            tag->ClickItemIcon(icon->itemInfo, icon->boundType, &icon->Object());
    });
});
