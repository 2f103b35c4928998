// The two potions at hand, and how heavy the bag is.
#include "ui/hud/screen/PotionButtons.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/inventory/WeightGauge.h"
#include "world/auto/AutoManager.h"

namespace {
const _TextData_ItemInfo_New* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
bool FitsCastleRule(int potion) {
    return TextDataHolder::GetTextData_ItemInfo().IsCanCastlePotion(potion);
}
} // namespace

void PotionButtons::SetMainPotion() {
    SetMainPotionCnt();
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(enum_UICon::UICon_Item_Detail)) manager.UIClose(enum_UICon::UICon_Item_Detail);
}

void PotionButtons::SetMainPotionCnt() {
    ShowPotion(false);
    ShowPotion(true);
}

void PotionButtons::ShowPotion(bool isMp) {
    const int potion = isMp ? Game().mainMpIndex : Game().mainHpIndex;
    const Ref<Image>& icon = isMp ? Image_MpPotion : Image_HpPotion;
    const Ref<SceneObject>& ready = isMp ? Image_MPPotionEff : Image_HPPotionEff;
    int& count = isMp ? mpCnt : hpCnt;
    const std::shared_ptr<MapInfo> map = CurrentMap();
    ShowPart(isMp ? Image_NotMpPotion : Image_NotHpPotion,
             (map && !map->CheckCanUsePotion()) || (potion != 0 && !FitsCastleRule(potion)));
    count = 0;
    if (!icon) return;
    std::string sprite = isMp ? "ITEM30006" : "ITEM30001";
    if (potion != 0) {
        const _TextData_ItemInfo_New* row = ItemRow(potion);
        sprite = row ? row->strItem_Sprite : "ITEM" + FormatNumber(potion, "D5");
        for (const auto& [unique, owned] : Game().inventoryItems_New)
            if (owned && owned->index == potion) count = owned->qtx; // of several stacks the last one counts
    }
    icon->SetSprite(UIManager::instance->GetSprite(sprite, AtlasType::BundleIconAtlas));
    icon->Object().SetActive(potion != 0);
    icon->SetColor(count == 0 ? Color{0.7f, 0.7f, 0.7f, 0.4f} : Color::White);
    ShowPart(ready, potion != 0 && count != 0);
    if (const Ref<Text>& label = isMp ? Text_MpPotion : Text_HpPotion) label->SetText(Amount(count));
}

// A map may forbid them.
void PotionButtons::InitPotion() {
    SetMainPotionCnt();
}

// --- Choosing which ones

void PotionButtons::SetMainPotionState(uint64_t unique) {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = item ? ItemRow(item->index) : nullptr;
    if (row && row->CheckCanPotionRegist()) {
        iTempPotionID = item->index;
        const bool isHp = row->iItem_DetailType == static_cast<int>(ItemDetailType::HEALTHPOTION);
        ShowPart(isHp ? Image_Select_Hp : Image_Select_Mp, true);
        return;
    }
    iTempPotionID = 0;
    ShowPart(Image_Select_Hp, false);
    ShowPart(Image_Select_Mp, false);
}

void PotionButtons::ClickHpPotion() {
    ClickPotion(false);
}
void PotionButtons::ClickMpPotion() {
    ClickPotion(true);
}
void PotionButtons::ClickPotion(bool isMp) {
    GameMain& game = Game();
    if (IsShown(isMp ? Image_Select_Mp : Image_Select_Hp)) return game.networkMain->MainPotionRegist(iTempPotionID);
    const bool isAuto = IsShown(isMp ? objMPAutoEff : objHPAutoEff);
    (isMp ? Settings::Convenience_MpPotionAutoUse : Settings::Convenience_HpPotionAutoUse).Write(!isAuto);
    SetPotionAuto();
    UISoundManager::Play(SoundType::자동사용);
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (map && !map->CheckCanUsePotion()) return ToastWords("UI.POTION.BARRED_HERE");
    const char* off = isMp ? "UI.POTION.AUTO_OFF.MP" : "UI.POTION.AUTO_OFF.HP";
    const char* on = isMp ? "UI.POTION.AUTO_ON.MP" : "UI.POTION.AUTO_ON.HP";
    std::string news = Words(isAuto ? off : on);
    // Whoever presses an empty place wants something in it.
    const int potion = isMp ? game.mainMpIndex : game.mainHpIndex;
    if (potion != 0 && (isMp ? mpCnt : hpCnt) == 0) news = AutoManager::GoneText(potion) + "\n" + news;
    GameScreen::Toast(news);
}

void PotionButtons::SetPotionAuto() {
    GameMain& game = Game();
    ShowPart(objHPAutoEff, Settings::Convenience_HpPotionAutoUse.IsOn());
    ShowPart(objMPAutoEff, Settings::Convenience_MpPotionAutoUse.IsOn());
    if (!game.uSettings.Empty()) game.networkMain->SaveSetting();
}

// --- Drinking them

void PotionButtons::UseHpPotion(int index) {
    UsePotion(false, index);
}
void PotionButtons::UseMpPotion(int index) {
    UsePotion(true, index);
}
void PotionButtons::UsePotion(bool isMp, int index) {
    const int potion = isMp ? Game().mainMpIndex : Game().mainHpIndex;
    const _TextData_ItemInfo_New *main = ItemRow(potion), *used = ItemRow(index);
    const Ref<CoolTimeCon>& cool = isMp ? Image_MpCool : Image_HpCool;
    if (potion != 0 && main && used && cool &&
        (index == potion || main->iItem_ShareReuseTime == used->iItem_ShareReuseTime))
        cool->SetCool(static_cast<float>(used->iItem_ReuseTime) / 1000);
    ShowPart(isMp ? objMPUseEff : objHPUseEff, true);
    SetMainPotionCnt();
}

// --- The bag

void PotionButtons::InvenWeight_DisPlay() {
    const float percent = Game().GetInvenWeight(0) * 100, part = percent * 0.01f;
    WriteText(Text_InvenWeight, WeightText(percent));
    if (!Image_InvenWeight) return;
    Image_InvenWeight->SetColor(WeightColor(part, AtWeightLimit::Red));
    Image_InvenWeight->SetFillAmount(part);
}
