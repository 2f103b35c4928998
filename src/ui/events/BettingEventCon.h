// The page of rock, paper, scissors: the player pays to play against the server, and each win in a row reaches a better
// reward. One defeat ends the row; then only its consolation can be taken.
//
// It has three frames: what there is before a game and between throws, the choice of a hand, and the throw itself,
// which is shown over the choice.
#pragma once

#include "engine/Containers.h"
#include "net/Requests.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"

class BettingEventCon;
class Button;
class ItemIcon_New;
class SceneTween;
class Text;
struct EventData_5;
struct MatchEvent;
enum class BettingEventCon_STATE : int32_t;
enum class enum_EventData : int32_t;

// A step of the rewards.
class ListItem_EventWinScore : public ListItem {
public:
    void SetUp(int Score, const EventData_5& reward);
    void Set_Clear(bool isClear); // it is reached

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _ItemCount, text_WinCount;
    Ref<SceneObject> CheckBoxImg;
};

class EventFrame : public Component {
public:
    virtual void Init(BettingEventCon&) {} // before it opens for the first time
    virtual void Open(BettingEventCon& page);
    virtual void Close(BettingEventCon& page);
    bool IsOpen() const;

    bool bInit = false;

protected:
    EventFrame() : Component(Steps::None) {}
};

class EventFrame_Info : public EventFrame {
public:
    void Open(BettingEventCon& page) override;

    Ref<SceneObject> objNormalFrame, objRetryFrame; // before a game, and during one
    Ref<SceneObject> Obj_AllHands, Obj_LastThrow;   // the same, above them
    List<Ref<Image>> OwnHand, OtherHand;            // of the last throw
    Ref<Button> GameStartButton_first, GameStartButton, GameEndButton;
    Ref<Text> textStartGame_first, textStartGame, textEndGame, textWinCount;
    Ref<ListItem_EventWinScore> Reward_Now, Reward_Next; // above the buttons that take it and go on for it

private:
    void ShowChoice(const BettingEventCon& page); // to take the reward, or to go on
    void ShowLastThrow(const BettingEventCon& page);
};

class EventFrame_Select : public EventFrame {
public:
    void Open(BettingEventCon& page) override;
    void ShowReached(int iWinScore);
    void ShowArrow(int iSelectID);
    void ableButtonFlame(bool on);  // shows the hands
    void ableHands(bool on);        // they can be pressed
    void btnPlay(bool on);          // so can btn_Play, which throws
    void TellOver(const char* why); // a press on a hand does so, until the next game

    List<Ref<ListItem_EventWinScore>> listItem_WingSocre;
    List<Ref<SceneObject>> objRPSArrow; // for each hand
    int preSelecID = -1;                // whose arrow is shown
    Ref<SceneObject> objButtonFrame;
    List<Ref<Button>> BtnSelect;
    Ref<Button> btn_Pre, btn_Play;
    Ref<Text> txtSelect, textSelectNotice;
};

class EventFrame_Game : public EventFrame {
public:
    void Close(BettingEventCon& page) override;
    void StartGame(BettingEventCon& page); // shows the throw that the page has been told of

    Ref<SceneObject> targetObj;             // the hand of the server
    List<Ref<SceneObject>> targetSelectImg; // a picture for each
    static constexpr int iWaitCount = 3;    // words that are called before the hands are shown
    Ref<Text> text_Talk;
    Ref<SceneTween> anim_Talk;
    float delay_animDuration_Wait = 0.53f, delay_WaitDelay_AnimEnd = 1;
    RunningRoutine talkRoutine;

private:
    void ShowHand(int hand); // or BettingEventCon::NoHand
    Routine Talk(Ref<BettingEventCon> page, BettingEventCon_STATE result, int hand);
    void TellResult(const BettingEventCon& page, BettingEventCon_STATE result);
};

class BettingEventCon : public Component {
public:
    void Open();
    void OpenInfoUI(); // back to the first frame, whatever is shown
    void SetText_LevelLimitTextActive(bool on);
    void Receive_Select(const SP_ROCK_PAPER_SCISSORS& result);
    void ReceiveShopPoint(const SP_Event_Process& points); // is shown with the next answer

    // --- Presses
    void OnClick_OpenSelect_First(); // pays for a game
    void OnClick_Select(int iSelectID);
    void OnClick_StartGame(); // throws
    void OnClick_EndGame();   // takes the reward
    void OnClick_ReGame();    // after a throw: to the next one, or back when the row has ended
    void OnClick_OpenInfo();
    void OnClick_OpenSelect(); // goes on with a game that has been paid
    void Test();               // a throw that counts for nothing, for developers
    void ClickExplainButton();

    void ShowPoints();

    enum_EventData eEventData;
    Ref<SceneObject> objTitle;
    Ref<Text> textMyPoint, DateText, Text_LevelLimit;
    Ref<EventFrame_Info> objEventFrame_Info;
    Ref<EventFrame_Select> objEventFrame_Select;
    Ref<EventFrame_Game> objEventFrame_Game;

    static constexpr int NoHand = -1;
    int iMySelect = NoHand, iTargetSelect = NoHand;   // what is chosen, and the answer to it; both end with the throw
    int lastOwnHand = NoHand, lastOtherHand = NoHand; // those of the last throw, which is shown until the next game
    int iWinScore = 0, iMaxRank = 0;                  // wins in a row, and the most that there can be
    BettingEventCon_STATE iGameResult{};              // of the last throw
    int iCurChallenge_Point = 0, iCurChallenge_myPoint = 0; // what a game costs, and what the player has
    bool IsLost() const { return iCurDefeatType != 0; }     // the row has ended, and only its consolation is left
    bool IsPlaying() const { return iPlayState == 1; }
    uint8_t iCurDefeatType = 0; // as the server tells both
    int iPlayState = -1;
    Ref<EventFrame> curFrame;
    RunningRoutine openUIRoutine;
    InputLock Throwing; // until a throw has been shown
    int64_t start_ts = 0, end_ts = 0;

    BettingEventCon();

protected:
    void Disabled() override;

private:
    void TakeOver(const MatchEvent& match);
    void ShowFrame(const Ref<EventFrame>& frame);
    void OpenUI_Select();
    void GiveUp();
    void Decide(int decision); // a hand, or another step of the game
    Routine StartThrow();
};
