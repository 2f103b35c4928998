/*
 * Draws the older main screen from the player's current state. FollowStatus starts a repeated
 * ShowStatus, which runs the setters in turn; they read the values themselves, so callers pass
 * none. SetExp also remembers the last share in shownExp, to tell whether its bar has to move.
 * Money has a quicker way besides: news about coins calls ShowMoneyAtOnce. SetTopUI can move
 * TopUI_SaveMode into another window's title, and StartFadeIn shows a notice found by its name.
 */
#include "ui/older/screen/MainUIContainer.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Sequence.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/SliderMoveEff.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/Button_CastleWarp.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/screen/TopSimpleInfoContainer.h"
#include "ui/older/social/TopQuickMenuCon.h"
#include "ui/shops/UICon_AllGoods.h"
#include "world/LifeBars.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MainUIContainer, Component,
          FIELDS(Text_Lv, Text_Cash, Text_Coin, Text_Mileage, Text_Hp, Text_Mp, Text_Inven, Text_DangunBuff,
                 Text_Main_Skill, Text_PKMap, Text_PortionCnt_Hp, Text_PortionCnt_Mp, Hp_Fill, Mp_Fill, Inven_Fill,
                 Image_Menu, Image_Auto, Image_Job, Image_Horse, Image_PkMode, Image_Portion_HP, Image_Portion_MP,
                 Slider_Exp, Button_Type2_Auto, Button_Type2_Attack, Button_Type2_PickUp, TopUI_SaveMode,
                 Image_MileageBg, Image_ActiveToggle, Image_AttackToggle, Image_PkModeActive, Image_Selected_TopHp,
                 Image_Selected_TopMp, Button_PkMode, Button_Cash, Button_Restore, CastleTopUICon_, Button_CastleWarp,
                 TopSimpleInfoContainer_, TopQuickMenuCon_, trainingCaveUI, bujeogTrailObj, Image_Pk_Cool,
                 Image_Horse_Cool),
          ACTIONS(ClickPkMode, ClickAttack, ClickAuto, ClickItemPickUp, ClickTopHp, ClickTopMp, ClickRestoreBtn,
                  ClickMenuNotice, ClickMoney, StartFadeIn))
OPTIONAL(MainUIContainer, StartFadeIn) // for notices on the screen

namespace {
std::string PlainLife(int64_t now, int64_t most) { // this screen writes no separators
    // "1,234" becomes "1234".
    return ReplaceAll(LifeText(now, most), ",", "");
}
} // namespace

// --- Entering the field

void MainUIContainer::StartMainUI() {
    for (const Ref<SceneObject>& part : {Image_Selected_TopHp, Image_Selected_TopMp, Image_MileageBg})
        ShowPart(part, false);
    SetTopQuickMenuCon(nullptr);
    ShowPart(Game().PlayUIManager_->TestUIContainer, Game().gameOption->OnViewDebug);
    if (const auto badges = OlderBadges()) badges->StartSet();
}

void MainUIContainer::ShowStatus() {
    // SetLv, SetHp and SetMp use the own character without a check, so they rely on this one. Code
    // that calls them directly needs a character, too.
    if (!OwnCharacter()) return;
    const bool fights = OwnCharacter()->Job() == PCJob::SwordsMan || OwnCharacter()->Job() == PCJob::Archer;
    Text_Main_Skill->SetText(
        Words(fights ? "MainUIContainer.StartMainUI.180.36" : "MainUIContainer.StartMainUI.182.36"));
    SetLv();
    ShowMoney();
    SetHp();
    SetMp();
    SetExp();
    SetInvenWeight();
    SetDangun();
    SetMainPotion();
    SetPkModeBtn();
    SetRestoreBtn();
    SetHorseRideBtnSprite();
    HorseCool();
    ShowSwitches();
    ShowPart(bujeogTrailObj, OwnCharacter()->CheckApplyBuJeog());
    // This part may be absent, unlike the texts and bars above, which the setters use unchecked.
    if (TopSimpleInfoContainer_) {
        TopSimpleInfoContainer_->SetSimpleInfo_Tendency();
        TopSimpleInfoContainer_->SetSimpleInfo_Stat();
    }
    if (const auto badges = OlderBadges()) badges->Look();
}
// The shown values change in many places, so the screen looks at them again and again while it is visible.
void MainUIContainer::FollowStatus(bool on) {
    constexpr float Often = 0.25f;
    // Dropping the old repetition by its name first leaves a single one running if this is called
    // twice with true. With false it simply stops.
    CancelDelayed("ShowStatus");
    // Nothing of this moved while the screen was hidden.
    shownExp.reset();
    pkCool.reset();
    rideCool.reset();
    // The first look comes without a wait, the next ones a quarter of a second apart.
    if (on) Repeat("ShowStatus", 0, Often, [this] { ShowStatus(); });
}

// --- The state

void MainUIContainer::SetLv() {
    Text_Lv->SetText(LevelOfPlayerText(OwnCharacter()->level, PlayerLevel::Named));
}
void MainUIContainer::SetCoin() {
    Text_Coin->SetText(PriceLook::HeldText(Game().money, enum_CostType::Coin));
}
void MainUIContainer::SetRuby() {
    // Text_Cash gets the total of diamonds; the money is written by SetCoin.
    Text_Cash->SetText(PriceLook::HeldText(Game().TotalDia(), enum_CostType::TotalDia));
}
void MainUIContainer::SetMileage() {
    Text_Mileage->SetText(PriceLook::HeldText(Game().mileage, enum_CostType::Mileage));
}
void MainUIContainer::SetDangun() {
    WriteText(Text_DangunBuff, std::to_string(Game().dangun));
}
void MainUIContainer::SetHp() {
    const int64_t now = OwnCharacter()->currentHP, most = Game()._PlayData->_Stat.MaxHp();
    Text_Hp->SetText(PlainLife(now, most));
    FillLifeBar(Hp_Fill, PartLeft(now, most));
}
void MainUIContainer::SetMp() {
    const int64_t now = OwnCharacter()->currentMP, most = Game()._PlayData->_Stat.MaxMp();
    Text_Mp->SetText(PlainLife(now, most));
    FillEnergyBar(Mp_Fill, PartLeft(now, most));
}

void MainUIContainer::SetExp() {
    const float part = SliderMoveEff_Stat::ExperiencePart();
    // Stores the new share and takes out the old one in a single step, so the value is remembered
    // on each path below.
    const std::optional<float> before = std::exchange(shownExp, part);
    // ShowStatus comes every 0.25 s, while a slide takes 0.24 s of pause and 0.4 s of movement.
    // Without this return an unchanged share would start the slide again before it could finish.
    // An empty value equals no share, so the first look gets past.
    if (before == part) return;
    const std::string text = SliderMoveEff_Stat::ExperienceText(part);
    Slider_Exp->SetColor(SliderMoveEff_Stat::ExperienceColour(), false);
    constexpr float Pause = 0.24f, Length = 0.4f;
    // A slide needs a known start and a visible bar. From 0.25 to 0.30 on the open screen the bar
    // moves; on the first look, or while hidden, it jumps to the share.
    if (before && Slider_Exp->Object().ActiveInHierarchy())
        Slider_Exp->StartEff(Pause, Length, part, false, text);
    else
        Slider_Exp->SetOnly(part, text);
}

void MainUIContainer::SetInvenWeight() {
    GameMain& game = Game();
    const float weight = game.GetInvenWeight(0);
    const int owned = game.TakenPlaces();
    // Both numbers are cast first, since dividing whole numbers would give 0 until the bag is
    // full.
    const float places = static_cast<float>(owned) / static_cast<float>(game.inventoryCnt);
    // The bag is as full as the tighter of its two limits. With weight at 0.6 and 45 of 60 places
    // taken, places is 0.75: the text counts places, and the bar and both colours follow 0.75. On
    // a tie the text gives the weight.
    const float fuller = std::max(weight, places);
    Text_Inven->SetText(weight < places ? PlacesText(owned, game.inventoryCnt, OutOf::Tight)
                                        : WeightText(weight, WeightIn::OlderWindow));
    Text_Inven->SetColor(GetWeightColor(fuller));
    Inven_Fill->SetColor(GetWeightColor(fuller));
    Inven_Fill->SetFillAmount(fuller);
}
BagLoad MainUIContainer::LoadOf(float part) {
    constexpr float HeavyFrom = 0.7f, MostFrom = 0.9f;
    // The limits belong to the higher step: 0.7 is already Heavy and 0.9 already Most.
    return part < HeavyFrom ? BagLoad::Light : part < MostFrom ? BagLoad::Heavy : BagLoad::Most;
}
Color MainUIContainer::GetWeightColor(float fPer) {
    return ColourOfLoad(LoadOf(fPer));
}
Color MainUIContainer::GetTendencyColor(int grade) {
    return PkGrades::ColourOf(grade);
}

void MainUIContainer::StartFadeIn(const std::string& name) {
    const Ref<SceneObject> found = Object().FindBelow(name);
    const Ref<Text> _text = found ? found->GetComponent<Text>() : nullptr;
    // A name without an object below this one, or an object without a Text, is passed over, and a
    // notice already running goes on.
    if (!_text) return;
    constexpr float Before = 1, FadeInOutTime = 2, Stay = 2;
    // The earlier sequence has to stop first, or its remaining steps could still change a text
    // that is being started anew.
    fading.Kill();
    ShowPart(_text, false);
    // White with an alpha of 0, so that the text is still invisible when it is switched on and the
    // fade can begin from nothing.
    _text->SetColor({1, 1, 1, 0});
    // The notice takes 7 s: 1 s of waiting, 2 s of fading in, 2 s at full strength and 2 s of
    // fading out. Then the text is switched off again.
    fading = Sequence(_text)
                 .Wait(Before)
                 .Call([_text] { ShowPart(_text, true); })
                 .Add(Tween::Fade(_text, 1, FadeInOutTime).With(Ease::Linear))
                 .Wait(Stay)
                 .Add(Tween::Fade(_text, 0, FadeInOutTime).With(Ease::Linear))
                 .Call([_text] { ShowPart(_text, false); });
}

void MainUIContainer::SetTopUI(const Ref<SceneObject>& objParent, bool bMileage) {
    if (!TopUI_SaveMode) return;
    constexpr int BehindButtons = 2; // in a title, whose background and name come first
    TopUI_SaveMode->SetParent(objParent, Keep::Local);
    // The place among the siblings counts within the new parent, so it is set after the move.
    // Index 2 makes this the third child.
    TopUI_SaveMode->SetSiblingIndex(BehindButtons);
    // The background belongs to a title that shows mileage; back on this screen it stays hidden,
    // whatever bMileage says.
    ShowPart(Image_MileageBg, bMileage && objParent.Get() != &Object());
    ShowMoney();
}
static const bool olderMoneyRefreshes = News::Hears(Refresh::Coins, &MainUIContainer::ShowMoneyAtOnce);
// Works without an own character, unlike ShowStatus, since the setters used here read the game's
// records alone. Without the older windows or their main screen it does nothing.
void MainUIContainer::ShowMoneyAtOnce() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    const Ref<MainUIContainer> screen = older ? older->MainUIContainer_ : nullptr;
    if (!screen) return;
    screen->SetDangun();
    if (screen->TopUI_SaveMode) screen->ShowMoney();
}
void MainUIContainer::ClickMoney() {
    UIManager::instance->UIOpen(enum_UICon::UICon_AllGoods);
}
void MainUIContainer::ShowMoney() {
    SetCoin();
    SetRuby();
    SetMileage();
}
