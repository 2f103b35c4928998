// The three frames of the page for rock, paper, scissors.
#include "ui/events/BettingEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "protocol/EventValues.h"
#include "protocol/enums/Events.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_EventWinScore, ListItem, FIELDS(_ItemIcon, _ItemCount, text_WinCount, CheckBoxImg), ACTIONS())
COMPONENT(EventFrame_Info, Component,
          FIELDS(objNormalFrame, objRetryFrame, Obj_AllHands, Obj_LastThrow, OwnHand, OtherHand, GameStartButton_first,
                 GameStartButton, GameEndButton, textStartGame_first, textStartGame, textEndGame, textWinCount,
                 Reward_Now, Reward_Next),
          ACTIONS())
COMPONENT(EventFrame_Select, Component,
          FIELDS(listItem_WingSocre, objRPSArrow, objButtonFrame, BtnSelect, btn_Pre, txtBack, btn_Play, txtSelect,
                 textSelectNotice),
          ACTIONS())
COMPONENT(EventFrame_Game, Component, FIELDS(targetObj, targetSelectImg, text_Talk, anim_Talk), ACTIONS())

using STATE = BettingEventCon_STATE;

// --- The reward for a number of wins

void ListItem_EventWinScore::SetUp(int Score, const EventData_5& reward) {
    // Score is also the index of the reward; 0 stands for the consolation and gets the text for a
    // defeat.
    DataKey = Score;
    text_WinCount->SetText(FormatText(
        Words(Score > 0 ? "UI.Event.RockPaperScissors.List.WinCount" : "UI.Event.RockPaperScissors.List.DefeatCount"),
        Score));
    _ItemIcon->SetItemIcon(reward.i32RewardIndex);
    // A count of 0 leaves the text empty instead of showing a zero.
    _ItemCount->SetText(reward.i32RewardValue == 0 ? "" : Amount(reward.i32RewardValue));
    Set_Clear(false);
}
void ListItem_EventWinScore::Set_Clear(bool isClear) {
    ShowPart(CheckBoxImg, isClear);
}

// Hides the row if there is no reward for that number of wins.
static void ShowReward(const Ref<ListItem_EventWinScore>& row, int score) {
    // The index in the list is the number of wins. A score of -1 is never in it, so callers pass
    // that to hide the row.
    const auto& rewards = Game().list_Event_ROCK_SCISSORS_PAPER_Reward;
    ShowPart(row, rewards.Has(score));
    if (rewards.Has(score)) row->SetUp(score, *rewards[score]);
}

// --- All frames

void EventFrame::Open(BettingEventCon& page) {
    // Init runs once, while the frame is still inactive; what changes between openings belongs in
    // Open.
    if (!bInit) Init(page);
    bInit = true;
    Object().SetActive(true);
}
void EventFrame::Close(BettingEventCon&) {
    Object().SetActive(false);
}
bool EventFrame::IsOpen() const {
    return Object().ActiveSelf();
}

// --- EventFrame_Info: before a game and between throws

void EventFrame_Info::ShowChoice(const BettingEventCon& page) {
    const MatchEvent match = page.Match();
    const int wins = match.iWinScore;
    // With rewards for up to 5 wins, 2 wins show reward 2 now and reward 3 next. After 5 wins, or
    // after a defeat, there is no next one and playing on is locked.
    const bool isLost = match.IsLost(), canGoOn = wins < page.iMaxRank() && !isLost;
    textStartGame->SetText(
        FormatText(Words("UI.Event.RockPaperScissors.ContinueGameButton"), match.iCurChallenge_Point()));
    textEndGame->SetText(
        Words(isLost ? "UI.Event.RockPaperScissors.StopGameButton.2" : "UI.Event.RockPaperScissors.StopGameButton"));
    // The two buttons swap their sprites, depending on whether the player can go on.
    GameStartButton->GetComponent<Image>()->SetSpriteName(canGoOn ? "UI_Btn2" : "UI_Btn1");
    GameEndButton->GetComponent<Image>()->SetSpriteName(canGoOn ? "UI_Btn1" : "UI_Btn2");
    GameStartButton->SetInteractable(canGoOn);
    // Before the first win, and without a defeat, there is nothing to take, so the player can only
    // play on.
    GameEndButton->SetInteractable(wins >= 1 || isLost);
    constexpr int none = -1, consolation = 0;
    // With 0 wins the row must be hidden: index 0 would show the consolation, which belongs to a
    // defeat.
    const int won = wins > 0 ? wins : none;
    ShowReward(Reward_Now, isLost ? consolation : won);
    ShowReward(Reward_Next, canGoOn ? wins + 1 : none);
}

void EventFrame_Info::ShowLastThrow(const BettingEventCon& page) {
    // LastThrow is cleared only when the next game begins, so it can outlive its game; hence the
    // question whether one is running.
    const bool wasThrown = page.Match().IsPlaying() && LastThrow;
    ShowPart(Obj_AllHands, !wasThrown);
    ShowPart(Obj_LastThrow, wasThrown);
    // Both lists are read with the same index, so OtherHand needs at least as many pictures as
    // OwnHand.
    for (int i = 0; i < OwnHand.Count(); ++i) {
        ShowPart(OwnHand[i], LastThrow && i == LastThrow->Own);
        ShowPart(OtherHand[i], LastThrow && i == LastThrow->Other);
    }
}

void EventFrame_Info::Open(BettingEventCon& page) {
    EventFrame::Open(page);
    ShowPart(page.objTitle, true);
    page.ShowPoints();
    const MatchEvent match = page.Match();
    const bool isPlaying = match.IsPlaying();
    textWinCount->SetText(match.IsLost() ? Words("UI.Event.RockPaperScissors.List.Lose")
                                         : FormatText(Words("UI.Event.RockPaperScissors.WinCount"), match.iWinScore));
    if (isPlaying) {
        ShowChoice(page);
    } else {
        ShowPart(GameStartButton_first, true);
        textStartGame_first->SetText(
            FormatText(Words("UI.Event.RockPaperScissors.StartGameButton"), match.iCurChallenge_Point()));
    }
    // A limit of 0 or 1 isn't shown, and during a game none is.
    page.SetText_LevelLimitTextActive(!isPlaying && Game().iEvent_ROCK_SCISSORS_PAPER_LevelLimit > 1);
    ShowLastThrow(page);
    // Exactly one of the two frames is visible, also after a failed request for which the page had
    // hidden objNormalFrame.
    ShowPart(objNormalFrame, !isPlaying);
    ShowPart(objRetryFrame, isPlaying);
}

// --- EventFrame_Select: choosing a hand

void EventFrame_Select::Init(BettingEventCon&) {
    txtSelect->SetText(Words("UI.Event.RockPaperScissors.SelectGameButton"));
}
void EventFrame_Select::Open(BettingEventCon& page) {
    EventFrame::Open(page);
    // Undoes the locks that a throw or TellOver has left on the hands.
    LetChoose(true);
    textSelectNotice->SetText(Words("UI.Event.RockPaperScissors.EventNotify"));
    // Row i shows the reward for i wins; rows beyond the last reward are hidden.
    for (int i = 0; i < listItem_WingSocre.Count(); ++i) ShowReward(listItem_WingSocre[i], i);
    for (const auto& arrow : objRPSArrow) ShowPart(arrow, false);
    // Otherwise ShowArrow would ignore a press on the hand chosen last time, and btn_Play would
    // stay locked.
    preSelecID = -1;
    ShowPart(btn_Play, true);
    // Locked until ShowArrow has a hand to throw.
    btnPlay(false);
    btn_Play->SetWhyDead(Words("UI.Event.RockPaperScissors.EventNotify"));
    ShowPart(btn_Pre, true);
    txtBack->SetText(Words("UI.Event.RockPaperScissors.BackButton"));
    // Must follow the loop over the rows, because SetUp clears their check marks.
    ShowReached(page.Match().iWinScore);
}
// The first reward is the consolation. It is marked as reached from the start, as the player can't lose it.
void EventFrame_Select::ShowReached(int iWinScore) {
    // After 2 wins, rows 0, 1 and 2 are marked.
    for (int i = 0; i < listItem_WingSocre.Count(); ++i) listItem_WingSocre[i]->Set_Clear(iWinScore >= i);
}
void EventFrame_Select::ShowArrow(int iSelectID) {
    // A second press on the same hand changes nothing; the arrow is there and btn_Play can already
    // be pressed.
    if (iSelectID == preSelecID) return;
    for (int i = 0; i < objRPSArrow.Count(); ++i) ShowPart(objRPSArrow[i], i == iSelectID);
    btnPlay(true);
    preSelecID = iSelectID;
}
void EventFrame_Select::LetChoose(bool on) {
    ableButtonFlame(on);
    ableHands(on);
}
void EventFrame_Select::ableButtonFlame(bool on) {
    ShowPart(objButtonFrame, on);
}
void EventFrame_Select::ableHands(bool on) {
    for (const Ref<Button>& hand : BtnSelect) hand->SetInteractable(on);
}
void EventFrame_Select::btnPlay(bool on) {
    btn_Play->SetInteractable(on);
}
void EventFrame_Select::TellOver(const char* why) {
    // Only the hands and btn_Play are locked. btn_Pre stays usable, as it is the way to the
    // reward, and the next Open restores the usual texts.
    ableHands(false);
    btnPlay(false);
    textSelectNotice->SetText(Words(why));
    txtBack->SetText(Words("UI.Event.RockPaperScissors.RewardButton"));
    for (const Ref<Button>& hand : BtnSelect) hand->SetWhyDead(Words(why));
    btn_Play->SetWhyDead(Words(why));
}

// --- EventFrame_Game: the throw

void EventFrame_Game::ShowHand(int hand) {
    ShowPart(targetObj, hand != BettingEventCon::NoHand);
    // NoHand is -1 and matches no index, so it hides all the pictures.
    for (int i = 0; i < targetSelectImg.Count(); ++i) ShowPart(targetSelectImg[i], i == hand);
}
void EventFrame_Game::StartGame(BettingEventCon& page) {
    ShowHand(BettingEventCon::NoHand);
    // Two countdowns at once would write to the same text.
    Stop(talkRoutine);
    // The result and the hand are handed over as values, so the countdown doesn't depend on the
    // page still remembering them.
    Start(talkRoutine, Talk(&page, page.iGameResult, page.iTargetSelect));
}
Routine EventFrame_Game::Talk(Ref<BettingEventCon> page, STATE result, int hand) {
    static constexpr const char* calls[]{"UI.Event.RockPaperScissors.Wait.0", "UI.Event.RockPaperScissors.Wait.1",
                                         "UI.Event.RockPaperScissors.Wait.2"};
    // Keeps the number of words and iWaitCount equal when one of them is changed.
    static_assert(std::size(calls) == iWaitCount);
    constexpr float Breath = 0.8f;
    text_Talk->SetText("");
    // With the default delays, the result comes after 0.8 + 3 * 0.53 + 1 = 3.39 seconds, and the
    // server's hand one second before it.
    co_await Seconds(Breath);
    for (const char* call : calls) {
        text_Talk->SetText(Words(call));
        anim_Talk->Restart();
        co_await Seconds(delay_animDuration_Wait);
    }
    ShowHand(hand);
    co_await Seconds(delay_WaitDelay_AnimEnd);
    TellResult(*page, result);
    talkRoutine = nullptr;
    // Comes last, so that the screen stays locked until the result is on it and the choice below
    // is up to date.
    page->Throwing.Release();
}

void EventFrame_Game::TellResult(const BettingEventCon& page, STATE result) {
    EventFrame_Select& choice = *page.objEventFrame_Select;
    // Has to come before TellOver, which locks the hands again when the game is over.
    choice.LetChoose(true);
    // Receive_Select has already stored the new streak, so this throw is counted in it.
    choice.ShowReached(page.Match().iWinScore);
    if (result == STATE::DRAW) text_Talk->SetText(Words("UI.Event.RockPaperScissors.Draw"));
    if (result == STATE::WIN) {
        text_Talk->SetText(Words("UI.Event.RockPaperScissors.Win"));
        // The highest reward is reached, so a win ends the game here too. After a lower win or a
        // draw the hands stay free.
        if (page.Match().iWinScore == page.iMaxRank()) choice.TellOver("UI.Event.RockPaperScissors.EventNotify.Whole");
    }
    if (result == STATE::DEFEAT) {
        text_Talk->SetText(Words("UI.Event.RockPaperScissors.Defeat"));
        choice.TellOver("UI.Event.RockPaperScissors.EventNotify.Fail");
    }
}
void EventFrame_Game::Close(BettingEventCon& page) {
    EventFrame::Close(page);
    // Needed if the throw is broken off: once stopped, Talk no longer gets to its own release, and
    // the screen would stay locked.
    page.Throwing.Release();
    Stop(talkRoutine);
    talkRoutine = nullptr;
    // Leaves no word or hand from this throw for the next opening, which shows the frame before
    // StartGame clears it.
    text_Talk->SetText("");
    ShowHand(BettingEventCon::NoHand);
}
