/*
 * Plays rock, paper, scissors against the server: a press sends a decision through Decide, and
 * Receive_Select writes the answer into the event's record and chooses what to show next. Match()
 * gives access to that record, which RenewEvent fetches anew for each answer. ShowFrame switches
 * between frames, while StartThrow lays the frame of the throw over the choice of a hand. During a
 * throw, openUIRoutine covers the opening, talkRoutine the countdown, and Throwing locks the
 * screen until the result is told or the throw is broken off.
 */
#include "ui/events/BettingEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BettingEventCon, Component,
          FIELDS(objTitle, textMyPoint, DateText, Text_LevelLimit, objEventFrame_Info, objEventFrame_Select,
                 objEventFrame_Game),
          ACTIONS(OnClick_OpenSelect_First, OnClick_Select, OnClick_StartGame, OnClick_EndGame, OnClick_ReGame,
                  OnClick_OpenInfo, OnClick_OpenSelect, OnClick_OpenGame, OpenSelect, GameResult))
OPTIONAL(BettingEventCon, OnClick_OpenGame, OpenSelect, GameResult) // a throw opens its frame by itself

using Kind = enum_EventData;
using STATE = BettingEventCon_STATE;

BettingEventCon::BettingEventCon()
    : Component(Steps::None), eEventData(Kind::RockPaperScissors), event(std::make_shared<EventData_1>()) {}

MatchEvent BettingEventCon::Match() const {
    return {*event};
}
int BettingEventCon::iMaxRank() const {
    // The index in the list is the number of wins, and index 0 is the consolation: 6 entries make
    // 5 the highest.
    return Game().list_Event_ROCK_SCISSORS_PAPER_Reward.Count() - 1;
}

// --- Opening, and the server's answers

void BettingEventCon::Open() {
    // Hidden first, so the page stays hidden if the event or its rewards are missing.
    Object().SetActive(false);
    const auto running = EventPages::Running(eEventData);
    if (!running || Game().list_Event_ROCK_SCISSORS_PAPER_Reward.Empty())
        return Log::Error("Err [{}] : Not Found EventData_1 or {} Size is 0", Object().Name(),
                          running ? "Lst_Event_Betting_Rewards" : "Dic_Event_DailyMission");
    event = running;
    DateText->SetText(Words("AttendanceEventCon.Open.60.33") + EventPages::Period(*event));
    Object().SetActive(true);
    // No frame counts as shown yet. All three are closed, in whatever state the last visit left
    // them, before OpenInfoUI opens the first.
    curFrame = nullptr;
    objEventFrame_Select->Close(*this);
    objEventFrame_Game->Close(*this);
    objEventFrame_Info->Close(*this);
    Text_LevelLimit->SetText(ReplaceAll(Words("UI.EVENT.ROCKPAPERSCISSORS.GAME.LEVEL.LIMIT.TEXT"), "<LEVEL>",
                                        NeededLevelText(Game().iEvent_ROCK_SCISSORS_PAPER_LevelLimit)));
    OpenInfoUI();
}
void BettingEventCon::ShowPoints() {
    textMyPoint->SetText(Amount(Match().iCurChallenge_myPoint));
}
void BettingEventCon::SetText_LevelLimitTextActive(bool on) {
    ShowPart(Text_LevelLimit, on);
}
void BettingEventCon::Disabled() {
    // Without this the lock would outlast the page. The routines are forgotten too, as a set
    // openUIRoutine would make Receive_Select ignore the next throw.
    Throwing.Release();
    openUIRoutine = nullptr;
    if (objEventFrame_Game) objEventFrame_Game->talkRoutine = nullptr;
}

bool BettingEventCon::RenewEvent() {
    const auto running = EventPages::Running(eEventData);
    // If the event has gone, the old record stays in place, so event is never null.
    if (running) {
        event = running;
    } else {
        ToastWords("UI.Event.RockPaperScissors.EventData.Error");
        Log::Error("Err [{}] : Not Found EventData_1 or Dic_Event_DailyMission Size is 0", Object().Name());
    }
    return running != nullptr;
}
void BettingEventCon::ReceiveShopPoint() {
    if (RenewEvent()) ShowPoints();
}

static void TellReward(const SP_ROCK_PAPER_SCISSORS& result, bool isLost, int wins) {
    const std::string title = Words(isLost ? "UI.Event.RockPaperScissors.Reward.MainTitle.Defeat"
                                           : "UI.Event.RockPaperScissors.Reward.MainTitle.Win");
    const std::string count =
        isLost ? "" : FormatText(Words("UI.Event.RockPaperScissors.Reward.MainTitle.WinCount"), wins);
    UIManager::instance->ConfirmRockPaperScissorsReward(
        {._strMainTitle = title, ._strSubTitle = count, .Things = {result.i32RewardIndex, result.i32RewardValue}});
}
void BettingEventCon::Receive_Select(const SP_ROCK_PAPER_SCISSORS& result) {
    if (!RenewEvent()) return OpenInfoUI();
    const MatchEvent match = Match();
    // Copied now, because match refers to the record that is overwritten below. If the player
    // stops after 3 wins and the answer carries a streak of 0, the dialog still names 3.
    const int winsBefore = match.iWinScore;
    match.iCurDefeatType = static_cast<uint8_t>(result.i32RefreshFlag);
    match.iCurChallenge_myPoint = static_cast<uint32_t>(result.i32RemainPoint);
    match.iPlayState = result.i8ProgressState;
    match.iWinScore = result.i8WinningStreak;
    const int decision = result.i16UserDecision;
    // The answer to a throw carries the player's hand as its decision. While openUIRoutine runs,
    // such an answer still updates the record above but starts no second throw.
    const bool isHand = decision >= 0 && decision < MatchDecision::Hands;
    if (decision == MatchDecision::Begin) {
        // A new game has no last throw yet; the one of the game before would otherwise appear in
        // EventFrame_Info.
        objEventFrame_Info->LastThrow.reset();
        ShowPoints();
        OpenUI_Select();
    } else if (decision == MatchDecision::End) {
        OpenInfoUI();
        TellReward(result, match.IsLost(), winsBefore);
    } else if ((isHand || decision == MatchDecision::TryOut) && !openUIRoutine) {
        iMySelect = decision;
        iTargetSelect = result.i16ServerDecision;
        // Kept in the frame as well, since ShowFrame forgets both hands before EventFrame_Info
        // opens.
        objEventFrame_Info->LastThrow = EventFrame_Info::Hands{iMySelect, iTargetSelect};
        iGameResult = STATE{result.i16GameResult};
        // Held from here through the countdown. Talk releases it at its end, and so do closing
        // EventFrame_Game and disabling the page.
        Throwing = InputLock(UILock::RockPaperScissors, *this);
        Start(openUIRoutine, StartThrow());
    }
}

// --- Switching between frames

void BettingEventCon::ShowFrame(const Ref<EventFrame>& frame) {
    // With no hand chosen, OnClick_StartGame does nothing until the next press on a hand.
    iMySelect = iTargetSelect = NoHand;
    objEventFrame_Game->Close(*this); // lies over the other two
    // If the same frame is asked for again, it is closed and opened anew, which fills it with the
    // present state.
    if (curFrame) curFrame->Close(*this);
    curFrame = frame;
    frame->Open(*this);
}
void BettingEventCon::OpenInfoUI() {
    ShowFrame(objEventFrame_Info);
}
void BettingEventCon::OnClick_OpenInfo() {
    OpenInfoUI();
}
void BettingEventCon::OpenUI_Select() {
    // A waiting StartThrow would otherwise go on after its delay and count down over the new
    // choice.
    Stop(openUIRoutine);
    openUIRoutine = nullptr;
    SetText_LevelLimitTextActive(false);
    ShowFrame(objEventFrame_Select);
}
void BettingEventCon::OnClick_OpenSelect() {
    if (!Match().IsPlaying()) return;
    ShowPart(objTitle, false);
    OpenUI_Select();
}
void BettingEventCon::OnClick_ReGame() {
    // With rewards for up to 5 wins, a fifth win ends the game just as a defeat does.
    if (Match().IsLost() || Match().iWinScore >= iMaxRank())
        return OpenInfoUI(); // the player can't play on, only take the reward
    OnClick_OpenSelect();
}
void BettingEventCon::OpenSelect() {
    // Closed here, because OnClick_OpenSelect returns early if no game is running. This also
    // releases the lock.
    objEventFrame_Game->Close(*this);
    OnClick_OpenSelect();
}
void BettingEventCon::GameResult(int eState) {
    if (STATE{eState} == STATE::DRAW)
        OpenSelect();
    else
        OpenInfoUI();
}
void BettingEventCon::OnClick_OpenGame() {
    if (objEventFrame_Select->IsOpen() && !openUIRoutine) Start(openUIRoutine, OpenGameLater());
}
Routine BettingEventCon::OpenGameLater() {
    co_await Seconds(0.5f);
    // Makes EventFrame_Game the current frame and so closes the choice of a hand, unlike
    // StartThrow, which leaves it open underneath.
    ShowFrame(objEventFrame_Game);
    objEventFrame_Select->ableHands(true);
    openUIRoutine = nullptr;
}
Routine BettingEventCon::StartThrow() {
    // The hands stay hidden and locked until TellResult, or the next opening of the frame, frees
    // them.
    objEventFrame_Select->LetChoose(false);
    // Opened without ShowFrame, which would forget iTargetSelect before StartGame passes it on.
    objEventFrame_Game->Open(*this);
    co_await Seconds(0.75f); // until the frame has slid in
    objEventFrame_Game->StartGame(*this);
    openUIRoutine = nullptr;
}

// --- Presses

// The press hides or locks buttons. If the server doesn't answer, the page starts again from its first frame.
void BettingEventCon::Decide(int decision) {
    Requests::Ask(
        *this, [=] { Game().networkMain->EventRandomPick(decision); },
        [this](RequestEnd how) {
            // An answer is left to Receive_Select, and a page that has gone must not be touched.
            if (how != RequestEnd::Answered && how != RequestEnd::OwnerGone) OpenInfoUI();
        });
}
void BettingEventCon::OnClick_OpenSelect_First() {
    const MatchEvent match = Match();
    // Both checks come before anything is hidden, so a refusal leaves the frame as it was.
    if (match.iCurChallenge_myPoint < match.iCurChallenge_Point())
        return ToastWords("UI.Event.RockPaperScissors.OpenSelect.Failure");
    if (OwnCharacter()->level < Game().iEvent_ROCK_SCISSORS_PAPER_LevelLimit)
        return TellRefusal(ENUM_ALL_ERROR_RPS_LEVEL_LIMIT);
    // EventFrame_Info::Open shows both parts again if the request fails.
    ShowPart(objEventFrame_Info->objNormalFrame, false);
    ShowPart(objTitle, false);
    Decide(MatchDecision::Begin);
}
void BettingEventCon::OnClick_Select(int iSelectID) {
    if (!objEventFrame_Select->IsOpen()) return;
    iMySelect = iSelectID;
    objEventFrame_Select->ShowArrow(iSelectID);
}
void BettingEventCon::OnClick_StartGame() {
    if (iMySelect != NoHand) Decide(iMySelect);
}
void BettingEventCon::OnClick_EndGame() {
    Decide(MatchDecision::End);
}
void BettingEventCon::ClickExplainButton() {
    EventPages::Explain(EventPages::Explanation("UI.Event.RockPaperScissors.EventDetail"));
}
void BettingEventCon::Test() {
    Decide(MatchDecision::TryOut);
}
