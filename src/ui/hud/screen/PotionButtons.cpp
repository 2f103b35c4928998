// The buttons of the two potions that the character drinks, and the weight of the bag.
#include "ui/hud/screen/PotionButtons.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/PotionRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/WeightGauge.h"
#include "world/auto/AutoManager.h"
#include "world/auto/AutoPlay.h"

namespace {
const _TextData_ItemInfo_New* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
std::string PictureOf(int potion) {
    const _TextData_ItemInfo_New* row = ItemRow(potion);
    // Without a row the name is built from the id, padded to five digits: 123 gives ITEM00123.
    return row ? row->strItem_Sprite : "ITEM" + FormatNumber(potion, "D5");
}
} // namespace

// Built anew by Hp() or Mp() for each call, so that Show, Click and Use are written once for both
// buttons. Chosen is a copy from that moment, so a Potion shouldn't be kept beyond the call.
struct PotionButtons::Potion {
    PotionPlace Place;
    int Chosen; // item id; 0 for none
    // A reference to hpCnt or mpCnt: Show writes the member through it, although it gets a const
    // Potion.
    int& Count; // how many are in the bag
    SettingField IsAutomatic;
    const char *TurnedOn, *TurnedOff; // keys of texts
    const char* EmptyPicture;         // the sprite of Picture, which is hidden then, while none is chosen

    Ref<Image> Picture;
    Ref<Text> Label;
    Ref<SceneObject> Ready, Barred; // shown while it can be drunk; shown while this map forbids it
    Ref<SceneObject> JustDrunk;
    Ref<CoolTimeCon> Cool;
};
PotionButtons::Potion PotionButtons::Hp() {
    return {.Place = PotionPlace::Hp,
            .Chosen = Game().mainHpIndex,
            .Count = hpCnt,
            .IsAutomatic = Settings::Convenience_HpPotionAutoUse,
            .TurnedOn = "UI.POTION.AUTO_ON.HP",
            .TurnedOff = "UI.POTION.AUTO_OFF.HP",
            .EmptyPicture = "ITEM30001",
            .Picture = Image_HpPotion,
            .Label = Text_HpPotion,
            .Ready = Image_HPPotionEff,
            .Barred = Image_NotHpPotion,
            .JustDrunk = objHPUseEff,
            .Cool = Image_HpCool};
}
PotionButtons::Potion PotionButtons::Mp() {
    return {.Place = PotionPlace::Mp,
            .Chosen = Game().mainMpIndex,
            .Count = mpCnt,
            .IsAutomatic = Settings::Convenience_MpPotionAutoUse,
            .TurnedOn = "UI.POTION.AUTO_ON.MP",
            .TurnedOff = "UI.POTION.AUTO_OFF.MP",
            .EmptyPicture = "ITEM30006",
            .Picture = Image_MpPotion,
            .Label = Text_MpPotion,
            .Ready = Image_MPPotionEff,
            .Barred = Image_NotMpPotion,
            .JustDrunk = objMPUseEff,
            .Cool = Image_MpCool};
}

void PotionButtons::SetMainPotion() {
    SetMainPotionCnt();
    // The player chose the potion in the window with its details, which isn't needed any more.
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(enum_UICon::UICon_Item_Detail)) manager.UIClose(enum_UICon::UICon_Item_Detail);
}

void PotionButtons::SetMainPotionCnt() {
    Show(Hp());
    Show(Mp());
}

void PotionButtons::Show(const Potion& potion) {
    const bool isChosen = potion.Chosen != 0;
    ShowPart(potion.Barred, !WhyNotDrinkHere(potion.Chosen).empty());
    // Set to 0 before the return below, so that a button without a choice doesn't keep the count
    // of an earlier potion.
    potion.Count = 0;
    if (!potion.Picture) return;
    if (isChosen) potion.Count = Game().GetInvenItemCount(potion.Chosen);
    constexpr Color UsedUp{0.7f, 0.7f, 0.7f, 0.4f};
    potion.Picture->SetSprite(UIManager::instance->GetSprite(isChosen ? PictureOf(potion.Chosen) : potion.EmptyPicture,
                                                             AtlasType::BundleIconAtlas));
    potion.Picture->Object().SetActive(isChosen);
    // A chosen potion that is used up stays visible, but grey and faint. With none chosen the
    // count is 0 too, but then the picture is already hidden.
    potion.Picture->SetColor(potion.Count == 0 ? UsedUp : Color::White);
    ShowPart(potion.Ready, isChosen && potion.Count != 0);
    if (potion.Label) potion.Label->SetText(PotionCountText(potion.Count));
}

void PotionButtons::InitPotion() {
    // Has to come before SetPotionAuto, which shows the two automatic effects again where their
    // setting is on. The other two stay hidden until a potion is drunk.
    for (const Ref<SceneObject>& effect : {objHPAutoEff, objHPUseEff, objMPAutoEff, objMPUseEff})
        ShowPart(effect, false);
    SetPotionAuto();
    SetMainPotionState(0);
    SetMainPotionCnt(); // maps may forbid potions
}
// The number itself isn't used: initialising it registers the function.
static const int potionsBegin = OnFirstMap([](BaseScreenUI& screen) {
    screen.SetMainPotion();
    screen.InvenWeight_DisPlay();
});

// --- Choosing which ones

void PotionButtons::SetMainPotionState(uint64_t unique) {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = item ? ItemRow(item->index) : nullptr;
    const bool isPotion = row && row->CheckCanPotionRegist();
    iTempPotionID = isPotion ? item->index : 0;
    // iTempPotionID and offeredTo change together: either an id with its button, or 0 with None. A
    // missing item ends the offer as well. Whatever can be registered and isn't a health potion
    // goes to the Mp button.
    if (!isPotion)
        offeredTo = PotionPlace::None;
    else
        offeredTo = row->iItem_DetailType == ToInt(ItemDetailType::HEALTHPOTION) ? PotionPlace::Hp : PotionPlace::Mp;
    ShowPart(Image_Select_Hp, offeredTo == PotionPlace::Hp);
    ShowPart(Image_Select_Mp, offeredTo == PotionPlace::Mp);
}

void PotionButtons::ClickHpPotion() {
    Click(Hp());
}
void PotionButtons::ClickMpPotion() {
    Click(Mp());
}
// A press has two meanings: while an offer is open for this button, it asks the server to register
// that potion; otherwise it switches automatic drinking. PotionPlace::None equals neither button's
// place, so without an offer the press always switches.
void PotionButtons::Click(const Potion& potion) {
    if (offeredTo == potion.Place) {
        if (iTempPotionID == potion.Chosen) ToastWords("UI.POTION.ALREADY_THERE", true);
        return Game().networkMain->MainPotionRegist(iTempPotionID);
    }
    // Read before the switch, because the text below is picked by the old state: if it was on,
    // TurnedOff is shown.
    const bool wasAutomatic = potion.IsAutomatic.IsOn();
    potion.IsAutomatic.Write(!wasAutomatic);
    SetPotionAuto();
    UISoundManager::Play(SoundType::자동사용);
    // The setting has been switched by now even where drinking is forbidden; the player just reads
    // the reason in place of the news.
    if (const std::string why = WhyNotDrinkHere(potion.Chosen); !why.empty()) return GameScreen::Toast(why);
    const std::string news = Words(wasAutomatic ? potion.TurnedOff : potion.TurnedOn);
    // Count is that of the last Show, not a fresh look into the bag.
    const bool isGone = potion.Chosen != 0 && potion.Count == 0;
    GameScreen::Toast(isGone ? AutoManager::GoneText(potion.Chosen) + "\n" + news : news);
}

void PotionButtons::ShowPotionAuto() {
    ShowPart(objHPAutoEff, Settings::Convenience_HpPotionAutoUse.IsOn());
    ShowPart(objMPAutoEff, Settings::Convenience_MpPotionAutoUse.IsOn());
}
void PotionButtons::SetPotionAuto() {
    ShowPotionAuto();
    GameMain& game = Game();
    if (!game.uSettings.Empty()) game.networkMain->SaveSetting();
}

// --- Drinking them

void PotionButtons::UseHpPotion(int index) {
    Use(Hp(), index);
}
void PotionButtons::UseMpPotion(int index) {
    Use(Mp(), index);
}
void PotionButtons::Use(const Potion& potion, int index) {
    const _TextData_ItemInfo_New *chosen = ItemRow(potion.Chosen), *used = ItemRow(index);
    // Potions with the same iItem_ShareReuseTime pause together. If 30001 is chosen and 30002 is
    // drunk, and both have the value 4, this button cools for the pause of 30002. With different
    // values it doesn't cool, yet the effect and the counts below still follow.
    if (potion.Chosen != 0 && chosen && used && potion.Cool &&
        (index == potion.Chosen || chosen->iItem_ShareReuseTime == used->iItem_ShareReuseTime))
        potion.Cool->SetCool(used->Pause());
    ShowPart(potion.JustDrunk, true);
    SetMainPotionCnt();
}

// --- The bag

void PotionButtons::InvenWeight_DisPlay() {
    ShowWeight(Text_InvenWeight, Image_InvenWeight, Game().GetInvenWeight(0), AtWeightLimit::Red);
    // After ShowWeight, so that the red stays whatever colour that call has picked.
    if (Image_InvenWeight && AutoPlay::LeavesLoot()) Image_InvenWeight->SetColor(Color::Red);
}
