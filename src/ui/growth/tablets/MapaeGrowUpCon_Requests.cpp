// What follows a press on the buttons: a question, an animation of three seconds, the request, and its result.
#include "ui/growth/tablets/MapaeGrowUpCon.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/growth/tablets/ListItem_StationInfo.h"
#include "ui/growth/tablets/MapaeDialogs.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/TabletParts.h"

namespace {
constexpr float EffectTime = 0.9f; // for how many seconds a result is shown
} // namespace

// An empty text means that the player can pay. Coins are checked first, then pieces, then
// diamonds, and the first shortage is the one told. Holding exactly the price is enough: 500 coins
// pay for 500.
std::string MapaeGrowUpCon::WhyTooDear() const {
    constexpr const char* words = "UI.MAPAE.UPGRADE.ERROR.LACK_OF_GOODS";
    const GameMain& game = Game();
    // These names are bound by position, so they must follow the order of the members of
    // TabletPrice. Reordering members of the same type there would still compile, but compare the
    // wrong goods.
    const auto [coins, diamonds, pieces] = price();
    if (game.money < coins) return ShortageText(enum_CostType::Coin, coins, words);
    if (game.mapaePiece < pieces)
        return ShortageText(Words("SYSTEM.COIN_TYPE.MapaePart"), pieces, game.mapaePiece, words);
    return game.rubies < diamonds ? ShortageText(enum_CostType::Gold, diamonds, words) : "";
}
std::string MapaeGrowUpCon::WhyNotUpgrade() const {
    // The choice is checked before the price, because price() leaves out the station's share when
    // none is chosen and would then seem lower than it is.
    const bool isAllChosen = currentMapaeIdx != 0 && currentStationIdx != 0 && ChosenStation();
    return isAllChosen ? WhyTooDear() : Words("UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT");
}

// --- Growing

void MapaeGrowUpCon::ClickUpgrade() {
    if (const std::string why = WhyNotUpgrade(); !why.empty()) return GameScreen::Toast(why);
    // An empty answer from WhyNotUpgrade also means that ChosenStation() isn't null, so it can be
    // dereferenced here.
    const _TextData_StationInfo& station = *ChosenStation();
    const Work work = WorkHere();
    if (work == Work::BeginAnew) {
        const auto* row = Tablets::RowOf(currentMapaeIdx);
        const bool isHeroic = row && row->iMapae_Rank >= ToInt(enum_ItemRank_Harvolen::Hero);
        // ClickResetMapae makes its own checks with WhyNotReset and asks its own question, so
        // neither Prepare nor bSkip plays a part in beginning anew.
        return isHeroic ? ClickResetMapae() : ToastWords("UI.MAPAE.RESET.ERROR.NOT_HERO_GRADE");
    }
    if (work == Work::Evolve) return BeginEvolution(station);
    if (!CanGrowOn(currentMapaeIdx)) return ToastWords("MapaeGrowUpCon.ClickUpgrade.869.64");
    // Evolution has branched off above, so bSkip leaves out the question before growing but not
    // the one before evolving.
    if (bSkip) return ClickConfirmUpgrade();
    ConfirmGrowUp->SetInfo(price(), currentMapaeIdx, ChosenOffer(station).Chance);
    ConfirmGrowUp->Open();
}
void MapaeGrowUpCon::ClickSkip() {
    bSkip = !bSkip;
    ShowPart(Obj_CheckMark, bSkip);
}
void MapaeGrowUpCon::ClickConfirmUpgrade() {
    Prepare(Work::Grow);
}
void MapaeGrowUpCon::SendGrowth() {
    Game().networkMain->MapaeGrowUp(TabletGrowth::Grow, currentMapaeIdx, currentStationIdx);
}
void MapaeGrowUpCon::Prepare(Work work) {
    // The running routine is itself the mark that work is under way; there is no separate flag to
    // keep in step with it.
    if (_ProgressFuncCo.IsRunning()) return; // pressed twice
    // Nothing is shown or started until Tablets::Pay calls this, so the effects and the routine
    // belong in here and not after the call.
    const auto begin = [this, work] {
        ShowPart(Obj_ReadyEff, true);
        Start(_ProgressFuncCo, ProgressFunc(work));
    };
    Tablets::Pay(price(), {this, begin});
}
Routine MapaeGrowUpCon::ProgressFunc(Work work) {
    // The request leaves after this wait, so a routine stopped during it has sent nothing. Tablet,
    // station and materials are read when the wait is over, not when the button was pressed.
    co_await Tablets::Work(Obj_ReadyEnergyEff);
    HidePreparation();
    const bool isRevolution = work == Work::Evolve;
    if (isRevolution)
        Game().networkMain->MapaeEvolution(currentMapaeIdx, list_MapaeMaterialsIdx, currentStationIdx);
    else
        SendGrowth();
}
void MapaeGrowUpCon::HidePreparation() {
    ShowPart(Obj_ReadyEff, false);
    ShowPart(Obj_ReadyEnergyEff, false);
}
void MapaeGrowUpCon::StopUpgrade() {
    // A stopped routine doesn't reach its own HidePreparation, so the effects have to be hidden
    // here.
    Stop(_ProgressFuncCo);
    HidePreparation();
}
void MapaeGrowUpCon::Interrupt() {
    // Without this check the player would be told of an interruption when no preparation was
    // running.
    if (!_ProgressFuncCo.IsRunning()) return;
    StopUpgrade();
    ToastWords("MapaeGrowUpCon.ProgressFunc.1029.68");
}

// --- Beginning anew

void MapaeGrowUpCon::ClickResetMapae() {
    if (const char* why = WhyNotReset(currentMapaeIdx)) return ToastWords(why);
    // A yes sends the request at once, without the animation. The cost shown is the same constant
    // that price() returns for beginning anew.
    UIManager::instance->ConfirmWin_Cost_Ex(
        {.Label = GameMain::GetAutoTranslate("MapaeGrowUpCon.ClickResetMapae.903.44"),
         .Cost = CP_MAPAE_UPGRADE::ResetPrice,
         .HeldLabel =
             GameMain::GetAutoTranslate("MapaeGrowUpCon.ClickResetMapae.903.60") + Words("SYSTEM.COIN_TYPE.ONLY_PAID"),
         .Currency = enum_CostType::Gold},
        {this,
         OnYes([this] { Game().networkMain->MapaeGrowUp(TabletGrowth::Reset, currentMapaeIdx, currentStationIdx); })},
        Tablets::NameOf(currentMapaeIdx) + GameMain::GetAutoTranslate("MapaeGrowUpCon.ClickResetMapae.910.44"),
        Words("UI.MAPAE.RESET.ABOUT"), Words("UI.MAPAE.RESET.LOSS"));
}

// --- Evolving

void MapaeGrowUpCon::BeginEvolution(const _TextData_StationInfo& station) {
    if (!station.LetsEvolve()) return ToastWords("UI.MAPAE.EVOLUTION.ERROR.NOT_EVOLUTION_STATION");
    if (!HasAllMaterials()) return ToastWords("UI.MAPAE.EVOLUTION.ERROR.NEED_ALL_SELECT");
    // SetInfo can decline by returning false, and then the question isn't opened.
    if (!ConfirmEvolution->SetInfo(price(), ChosenOffer(station).Chance, currentMapaeIdx, list_MapaeMaterialsIdx))
        return;
    ConfirmEvolution->Open();
}
void MapaeGrowUpCon::ClickConfirmEvolution() {
    Prepare(Work::Evolve);
}

// --- Growing by itself

void MapaeGrowUpCon::ClickAutoUpgrade() {
    if (const std::string why = WhyNotUpgrade(); !why.empty()) return GameScreen::Toast(why);
    if (!CanGrowOn(currentMapaeIdx)) return ToastWords("MapaeGrowUpCon.ClickUpgrade.869.64");
    // This only prepares and opens the panel. The run starts in AutoUpgradeWithDelay.
    AutoGrowUp->SetMapaeInfo(currentMapaeIdx);
    AutoGrowUp->Open();
}
void MapaeGrowUpCon::AutoUpgradeWithDelay() {
    // Decides whether another try follows. Money and level are checked anew, since the tries
    // change both. A tablet that can't grow further ends the run with an empty reason, a shortage
    // ends it with the words for it.
    const auto next = [this] {
        const std::string why = WhyNotUpgrade();
        return why.empty() && CanGrowOn(currentMapaeIdx) ? AutoMode::GoOn() : AutoMode::End(why);
    };
    const auto begin = [this, next] {
        constexpr float rest = 1;
        // Tries are sent straight through SendGrowth, without the preparation. The pause is 0.9 +
        // 1 = 1.9 seconds, longer than a result is shown, so a change of EffectTime moves both
        // together.
        run.Start(*this, {.Next = next,
                          .Send = [this] { SendGrowth(); },
                          .Pause = EffectTime + rest,
                          .Ended =
                              [this] {
                                  // Hide is enough here: Close would end the run, and it has ended
                                  // already.
                                  AutoGrowUp->Hide();
                                  ShowChoice();
                              }});
    };
    // The price passed here is that of one try, not of the whole run.
    Tablets::Pay(price(), {this, begin});
}

// --- Answers

void MapaeGrowUpCon::ShowResult(int result) {
    // NoLuck answers a try that was accepted but failed, so it gets a sound and an effect as
    // success does. Other codes are refusals and are told without either.
    if (result != SUCCESS && result != SP_MAPAE_UPGRADE::NoLuck) return TellRefusal(result);
    Game().SoundEffect(result == SUCCESS ? "Sound_UI_MapaeSuccess" : "Sound_UI_MapaeFail");
    Restart(result == SUCCESS ? Obj_SuccessEff : Obj_FailEff);
}
void MapaeGrowUpCon::HideResult() {
    ShowPart(Obj_SuccessEff, false);
    ShowPart(Obj_FailEff, false);
}
void MapaeGrowUpCon::SetUpgradeResult(int result) {
    if (!Object().ActiveInHierarchy()) return; // the window was closed meanwhile
    Start(UpgradeCloseProcess(result));
    // Its new stats are shown at once. A fully grown tablet can't be chosen, so it leaves the page after its success.
    if (!IsFullyGrown(currentMapaeIdx)) SetSelectedMapae(currentMapaeIdx, false);
}
void MapaeGrowUpCon::UpgradeConClose(int result) {
    // With the window closed no effect is played, and the code goes straight to TellRefusal.
    if (Object().ActiveInHierarchy())
        Start(UpgradeCloseProcess(result));
    else
        TellRefusal(result);
}
Routine MapaeGrowUpCon::UpgradeCoroutine(int result) {
    ShowResult(result);
    // The wait also follows a refusal, so callers resume after the same time whatever the result.
    co_await Seconds(EffectTime);
    HideResult();
}
void MapaeGrowUpCon::LeaveGrown() {
    // Tablet and name are fetched before ResetSelect, because they are looked up by the current
    // choice, which it drops.
    const MapaeRef tablet = Tablets::Held(currentMapaeIdx);
    const std::string name = Tablets::NameOf(currentMapaeIdx);
    ResetSelect();
    if (!tablet) return;
    WriteText(Text_Grown,
              GameMain::GetTranslationFile("UI.MAPAE.GROWN", "<NAME>", Tablets::WithStep(name, tablet->iMapae_Level)));
}
Routine MapaeGrowUpCon::UpgradeCloseProcess(int result) {
    co_await UpgradeCoroutine(result);
    // Asked after the wait, so it goes by the tablet's level at that time, not by the level when
    // the answer came.
    const bool isGrown = IsFullyGrown(currentMapaeIdx);
    if (bIsAutoUpgrade()) {
        // The panel and the choice must stay for the next try. A tablet that is fully grown goes
        // on to the closing steps below, which end the run.
        if (!isGrown) co_return; // the run goes on
        UIManager::instance->SimpleAlarmManager_->TellNews(
            GameMain::GetAutoTranslate("NetworkProcess.ReceiveMapaeUpgrade.115.68") + " " +
            GameMain::GetAutoTranslate("MapaeGrowUpCon.UpgradeCoroutine.1100.64"));
    }
    // Close of the two questions would also stop the next try, which may be under way already. That of the panel ends
    // the run.
    ConfirmGrowUp->Hide();
    ConfirmEvolution->Hide();
    AutoGrowUp->Close();
    if (!isGrown)
        SetSelectedMapae(currentMapaeIdx, true);
    else if (result == SUCCESS)
        LeaveGrown();
    else
        ResetSelect(); // it was grown already, and the server has refused to let it evolve or begin anew
}
void MapaeGrowUpCon::SetEvolutionResult(bool result, int resultIdx) {
    // With the window closed the result is passed over: no sound, no effect and no result panel.
    if (Object().ActiveInHierarchy()) Start(EvolutionCoroutine(result, resultIdx));
}
Routine MapaeGrowUpCon::EvolutionCoroutine(bool result, int resultIdx) {
    OutcomeLook::SoundOfMaking(result);
    Restart(result ? Obj_SuccessEff : Obj_FailEff);
    if (result) {
        EvolutionResult->Open();
        EvolutionResult->SetEvolutionResult(resultIdx);
    }
    co_await Seconds(EffectTime);
    HideResult();
    ConfirmEvolution->Close();
    // The choice is dropped after success and failure alike, unlike after growing, where a tablet
    // that can still grow stays chosen.
    ResetSelect();
}

// Shows the chances of the first station in sight, whichever is chosen.
void MapaeGrowUpCon::OnClickGachaProbButton() {
    const auto* first = List_Stations.Find([](const auto& row) { return IsShown(row); });
    const auto* station = first ? Game().dicStation_Data.Find((*first)->iStationIndex) : nullptr;
    // Without a visible station or its data, grade 1 stands in, and below rank 1 does so for a
    // missing tablet, so the window of chances opens in either case.
    const int level = station ? station->_i32StationGrade : 1;
    const auto* row = Tablets::RowOf(UpgradeMapae->RegistMapaeIndex);
    UIManager::instance->ConfirmWin_MapaeProb(level, row ? row->iMapae_Rank : 1);
}
