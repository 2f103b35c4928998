// The marks around the picture, the count in its corner, and the background of its rank.
#include "ui/items/ItemIcon_New.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/SimplePresetIcon.h"

using enum enum_ItemIcon_Type;

namespace {
// What a type shows; it follows from the type alone, but for the equipped mark, which the record decides.
struct Marks {
    enum Count { Hidden, Shown, NotOfUsed } Text;
    enum LockMark { Off, OnlyLocked, AlsoOpen, Untouched } Lock;
    bool Background;
};
Marks MarksOf(enum_ItemIcon_Type type) {
    switch (type) {
    case Basic: return {Marks::Shown, Marks::Untouched, true};
    case Equip:
    case SomeThing: return {Marks::Shown, Marks::OnlyLocked, true};
    case Quickslot: return {Marks::Shown, Marks::OnlyLocked, false};
    case Item_Detail: return {Marks::NotOfUsed, Marks::AlsoOpen, true};
    case Item_Detail_No_LockImage: return {Marks::NotOfUsed, Marks::Off, true};
    case Only_ItemIcon: return {Marks::Hidden, Marks::Off, false};
    case Exchange_History: return {Marks::Shown, Marks::Off, true};
    default: return {Marks::Hidden, Marks::Off, true};
    }
}
constexpr Color Grey{0.5f, 0.5f, 0.5f, 1};
} // namespace

void ItemIcon_New::SetUpImage_New(enum_ItemIcon_Type type) {
    if (Image_Element_BackGround)
        ShowPart(Image_Element_BackGround, false);
    else
        Log::Info("ItemICon Image_Element_BackGround Error - {}", Object().Name());
    Marks marks = MarksOf(type);
    ShowPart(Image_GradeBg, marks.Background);
    if (marks.Text == Marks::Hidden)
        ShowPart(Text_Up, false);
    else
        SetText_UpCount(marks.Text == Marks::NotOfUsed);
    SetUpImage_Equip(false);
    ShowPart(Image_Quick, type == Equip && LiveData && Game().CheckQuickSetItem(LiveData->unique));
    if (marks.Lock == Marks::Off)
        ShowPart(Image_Lock, false);
    else if (marks.Lock != Marks::Untouched)
        Set_UpImageLock(marks.Lock == Marks::OnlyLocked);
    if (type == Exchange_History) {
        ShowPart(Image_Equip, false);
        ShowPart(_SimplePresetIcon, false);
    }
}

void ItemIcon_New::SetUpImage_Equip(bool bIsDeActive) {
    if (!Image_Equip) return;
    if (bIsDeActive) ShowPart(Image_Equip, false);
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    ShowPart(Image_Equip, LiveData && screen && screen->IsEquiped(LiveData->unique, false));
}

void ItemIcon_New::Set_UpImageLock(bool IsNoShowUnLock) {
    if (!Image_Lock) return;
    auto owned = LiveData ? Game().inventoryItems_New.Get(LiveData->unique) : nullptr;
    if (!owned) return ShowPart(Image_Lock, false);
    LiveData->itemLock = owned->itemLock;
    bool isLocked = owned->itemLock == ItemLock::Lock;
    if (!isLocked && IsNoShowUnLock) return ShowPart(Image_Lock, false);
    Image_Lock->SetSprite(
        UIManager::instance->GetSprite(isLocked ? "Icon_Lock_2" : "Icon_Unlock", AtlasType::BundleUIAtlas));
    Image_Lock->SetColor(isLocked ? Color::White : Grey);
    ShowPart(Image_Lock, true);
}

void ItemIcon_New::SetText_UpCount(bool IsNotShowUseItem) {
    ShowPart(Text_Up, true);
    bool isStep = itemInfo && itemInfo->IsEquipment();
    int64_t count = !LiveData || !itemInfo ? UpOrCnt : isStep ? LiveData->reinforcement : LiveData->qtx;
    if (LiveData && itemInfo && !isStep && IsNotShowUseItem) count = 0;
    WriteCount(count, isStep);
}
void ItemIcon_New::SetText_UpCount(int64_t Count, enum_Item_EquipType Item_EquipType, bool IsNotShowUseItem) {
    ShowPart(Text_Up, true);
    bool isLeftOut = Item_EquipType == enum_Item_EquipType::Consumable && !IsNotShowUseItem;
    WriteCount(isLeftOut ? 0 : Count, Item_EquipType == enum_Item_EquipType::Equip);
}
void ItemIcon_New::SetText_UpCount_Custum(int64_t UpOrCount, bool IsShowUseItem) {
    if (itemInfo)
        SetText_UpCount(UpOrCount, static_cast<enum_Item_EquipType>(itemInfo->iItem_EquipType), IsShowUseItem);
    else
        SetDirectly_Text("<color=#FFFFFF>" + SetUporCnt(UpOrCount) + "</color>");
}
void ItemIcon_New::WriteCount(int64_t count, bool isStep) {
    if (count == 0 || (isStep && LiveData && count < 1)) return SetDirectly_Text("");
    SetDirectly_Text((isStep ? "<color=#FFFFFF>+" : "<color=#FFFFFF>") + SetUporCnt(count) + "</color>");
}
void ItemIcon_New::SetDirectly_Text(const std::string& strMsg) {
    if (Text_Up) Text_Up->SetText(strMsg);
}

std::string ItemIcon_New::SetUporCnt(int64_t count) {
    if (count <= 0) return "";
    if (count >= 100'000'000)
        return Amount(count / 100'000'000) + GameMain::GetAutoTranslate("ItemIcon_New.SetUporCnt.1837.72");
    if (count > 10'000) return Amount(count / 10'000) + GameMain::GetAutoTranslate("ItemIcon_New.SetUporCnt.1842.68");
    return Amount(count);
}
std::string ItemIcon_New::GetGoodsByLoc(uint32_t var) {
    if (var < 10'000) return std::to_string(var);
    if (var < 100'000'000)
        return std::to_string(var / 10'000) + GameMain::GetTranslationFile("UI.ItemIcon.New.Ten.Thousand");
    return std::to_string(var / 100'000'000) + GameMain::GetTranslationFile("UI.ItemIcon.New.Hundred.Million");
}

void ItemIcon_New::SetGradeBg(int _Rank) {
    GradeBg_Rank = _Rank;
    if (Image_GradeBg) {
        ShowPart(Image_GradeBg, true);
        const std::string name = TextData_ItemInfo::GetBackGround_SpriteString_Rank(_Rank);
        Image_GradeBg->SetSprite(UISprites::AnySprite(name, AtlasType::BundleUIAtlas));
    }
    // The material of the glow, and the frame of transcendent equipment.
    int effect = _Rank == 0 ? 3 : _Rank >= 4 && _Rank <= 6 ? 6 - _Rank : -1;
    bool isTranscendent =
        effect >= 0 && effect < 3 && itemInfo && itemInfo->IsEquipment() && itemInfo->iSpecialIndex == 1;
    for (int i = 0; i < _Eff_TranscendenceItem.Count(); ++i)
        ShowPart(_Eff_TranscendenceItem[i], isTranscendent && i == _Rank - 4);
    ShowPart(EFF_Rank, false);
    if (EFF_Rank && itemRankEffList.Has(effect)) {
        EFF_Rank->Material = itemRankEffList[effect];
        EFF_Rank->SetColor(TextData_ItemInfo::GetItemColor(_Rank));
        ShowPart(EFF_Rank, true);
    }
    if (Image_GradeBg) Image_GradeBg->SetEnabled(true);
}
void ItemIcon_New::SetColor(const Color& color) {
    if (Image_ItemIcon) Image_ItemIcon->SetColor(color);
}
