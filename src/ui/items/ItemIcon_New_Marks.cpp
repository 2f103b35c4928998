// The part of ItemIcon_New that draws the marks around the picture, the count in its corner, and the background.
#include "ui/items/ItemIcon_New.h"

#include "art/RankLooks.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/SimplePresetIcon.h"

using enum enum_ItemIcon_Type;

namespace {
// Which marks an icon of a certain type can have. Those of the lock, the quick slots and what is worn show only on
// items for which they hold.
struct Marks {
    // NotOfStacks: the details of a stack show its count beside the icon
    enum Count { Hidden, Shown, NotOfStacks } Text = Hidden;
    // OnlyLocked shows the mark just while the item is locked; AlsoOpen adds a grey open lock for
    // an unlocked item that lies in the bag.
    enum LockMark { Off, OnlyLocked, AlsoOpen } Lock = Off;
    bool QuickSlot = false;
    bool Worn = true; // that the player wears it, and in which presets it is
    bool Background = true;
};
// Types that aren't named get the defaults of Marks: no count, no lock and no quick slot, but the
// worn marks and the background.
Marks MarksOf(enum_ItemIcon_Type type) {
    switch (type) {
    case Basic:
    case SomeThing: return {.Text = Marks::Shown, .Lock = Marks::OnlyLocked};
    case Equip: return {.Text = Marks::Shown, .Lock = Marks::OnlyLocked, .QuickSlot = true};
    case Quickslot: return {.Text = Marks::Shown, .Lock = Marks::OnlyLocked, .Background = false};
    case Item_Detail: return {.Text = Marks::NotOfStacks, .Lock = Marks::AlsoOpen};
    case Item_Detail_No_LockImage: return {.Text = Marks::NotOfStacks};
    case Only_ItemIcon: return {.Background = false};
    case Exchange_History: return {.Text = Marks::Shown, .Worn = false};
    default: return {};
    }
}
} // namespace

// Call this after SetGradeBg, which shows Image_GradeBg for whatever type: the other way round,
// Quickslot and Only_ItemIcon would get their background back.
void ItemIcon_New::SetUpImage_New(enum_ItemIcon_Type type) {
    if (Image_Element_BackGround)
        ShowPart(Image_Element_BackGround, false);
    else
        Log::Info("ItemICon Image_Element_BackGround Error - {}", Object().Name());
    // Set_AutoBuy looks at whether this mark is shown, so hiding it here makes the next
    // Set_AutoBuy(true) show it.
    ShowPart(Image_AutoBuy, false);
    const Marks marks = MarksOf(type);
    ShowPart(Image_GradeBg, marks.Background);
    if (marks.Text == Marks::Hidden)
        ShowPart(Text_Up, false);
    else
        SetText_UpCount(marks.Text == Marks::Shown);
    // This can switch Image_Equip on, so the hiding for types without worn marks has to follow it.
    SetUpImage_Equip();
    if (!marks.Worn) {
        ShowPart(Image_Equip, false);
        ShowPart(_SimplePresetIcon, false);
    }
    ShowPart(Image_Quick, marks.QuickSlot && LiveData && Game().CheckQuickSetItem(LiveData->unique));
    if (marks.Lock == Marks::Off)
        ShowPart(Image_Lock, false);
    else
        Set_UpImageLock(marks.Lock == Marks::AlsoOpen);
}

void ItemIcon_New::SetUpImage_Equip() {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    ShowPart(Image_Equip, LiveData && screen && screen->IsEquiped(LiveData->unique, false));
}

// An unlocked item from the bag has its mark hidden, or with alsoOpen gets the open lock in grey.
// A locked one has the closed lock in full colour. What isn't in the bag shows neither.
void ItemIcon_New::Set_UpImageLock(bool alsoOpen) {
    if (!Image_Lock) return;
    const auto owned = LiveData ? Game().inventoryItems_New.Get(LiveData->unique) : nullptr;
    if (owned) LiveData->itemLock = owned->itemLock; // LiveData may be a copy from before the item was locked
    const bool isLocked = LiveData && ShowsLock(*LiveData);
    ShowPart(Image_Lock, isLocked || (owned && alsoOpen));
    DrawLock(Image_Lock, isLocked);
    SetGrey(Image_Lock, !isLocked);
}
// The open lock replaces the sprite, so the closed one is fetched again through LaidOutSprite. The
// mark must not be null; Set_UpImageLock has checked that.
void ItemIcon_New::DrawLock(const Ref<Image>& mark, bool isLocked) {
    const std::string picture = isLocked ? mark->LaidOutSprite : "Icon_Unlock";
    mark->SetSprite(UIManager::instance->GetSprite(picture, AtlasType::BundleUIAtlas));
}

// With alsoOfStacks false, equipment still shows its step, while a stack gets an empty text.
// Without LiveData or itemInfo the stored UpOrCnt is written instead, and alsoOfStacks has no
// effect.
void ItemIcon_New::SetText_UpCount(bool alsoOfStacks) {
    if (!LiveData || !itemInfo) return SetText_UpCount_Custum(UpOrCnt);
    ShowPart(Text_Up, true);
    const bool hasNumber = alsoOfStacks || itemInfo->IsEquipment();
    SetDirectly_Text(hasNumber ? NumberInCorner(*itemInfo, *LiveData, CornerOf::Icon) : "");
}
// The number counts as a step if itemInfo is equipment, and otherwise, also when itemInfo is null,
// as a count.
void ItemIcon_New::SetText_UpCount_Custum(int64_t UpOrCount) {
    ShowPart(Text_Up, true);
    SetDirectly_Text(NumberInCorner(itemInfo, UpOrCount, CornerOf::Icon));
}
void ItemIcon_New::SetDirectly_Text(const std::string& strMsg) {
    if (Text_Up) Text_Up->SetText(strMsg);
}
std::string ItemIcon_New::SetUporCnt(int64_t count) {
    return CountInCorner(count);
}

// The index in rankLooks is the rank. Ranks with an empty Glow are left out, so that Find gives
// null for them and SetGradeBg hides the effect. Glow itself must not be null, as its first
// character is read.
const Dictionary<enum_ItemRank_Harvolen, std::string> ItemIcon_New::itemRankEffList = [] {
    Dictionary<enum_ItemRank_Harvolen, std::string> glows;
    for (int rank = 0; rank < static_cast<int>(rankLooks.size()); ++rank)
        if (const char* glow = LookOfRank(rank).Glow; *glow) glows.Add(enum_ItemRank_Harvolen{rank}, glow);
    return glows;
}();

// Image_GradeBg becomes visible here again, even if SetUpImage_New has hidden it for this type.
void ItemIcon_New::SetGradeBg(int _Rank) {
    GradeBg_Rank = _Rank;
    if (Image_GradeBg) {
        ShowPart(Image_GradeBg, true);
        const std::string name = TextData_ItemInfo::GetBackGround_SpriteString_Rank(_Rank);
        Image_GradeBg->SetSprite(UISprites::AnySprite(name, AtlasType::BundleUIAtlas));
        Image_GradeBg->SetEnabled(true);
    }
    constexpr int Transcendent = 1; // the iSpecialIndex of transcendent equipment
    const bool isTranscendent = itemInfo && itemInfo->IsEquipment() && itemInfo->iSpecialIndex == Transcendent;
    // Entry i belongs to the rank i steps above Rare: at Rare + 2 only entry 2 is shown. A rank
    // below Rare, or one past the end of the list, shows none, and so does an item that isn't
    // transcendent equipment.
    for (int i = 0; i < _Eff_TranscendenceItem.Count(); ++i)
        ShowPart(_Eff_TranscendenceItem[i], isTranscendent && _Rank == ToInt(enum_ItemRank_Harvolen::Rare) + i);
    // A number that is no known rank finds nothing either, and hides the glow.
    const std::string* glow = itemRankEffList.Find(static_cast<enum_ItemRank_Harvolen>(_Rank));
    ShowPart(EFF_Rank, glow != nullptr);
    if (EFF_Rank && glow) {
        EFF_Rank->Material = *glow;
        EFF_Rank->SetColor(TextData_ItemInfo::GetItemColor(_Rank));
    }
}
void ItemIcon_New::SetColor(const Color& color) {
    if (Image_ItemIcon) Image_ItemIcon->SetColor(color);
}
// True flips the mark, so a second call in a row hides it again; false hides it in any case.
void ItemIcon_New::Set_AutoBuy(bool IsOn) {
    ShowPart(Image_AutoBuy, IsOn && !IsShown(Image_AutoBuy));
}

// --- Covers

void ItemIcon_New::Set_ETC_Image(bool IsOn) {
    ShowPart(_Obj_ETC, IsOn);
}
// An existing cover switches _Obj_ETC on even when the cover itself goes off. SetFail(false)
// therefore leaves _Obj_ETC shown until Set_ETC_Image(false).
void ItemIcon_New::ShowCover(const Ref<Image>& cover, bool on) {
    if (cover) Set_ETC_Image(true);
    ShowPart(cover, on);
}
void ItemIcon_New::SetFail(bool IsOn) {
    ShowCover(_Image_Fail, IsOn);
}
void ItemIcon_New::SetBlur(bool IsOn) {
    ShowCover(_Image_Blur, IsOn);
}
// Takes off both covers but leaves _Obj_ETC as it is.
void ItemIcon_New::ClearETC_Image() {
    for (const Ref<Image>& cover : {_Image_Blur, _Image_Fail}) ShowPart(cover, false);
}
