// The page of the event window for rock, paper, scissors. The player pays for a game against the server, and each win
// in a row reaches a better reward. After a defeat the player can only take a consolation.
//
// The page has three frames: EventFrame_Info before a game and between throws, EventFrame_Select for choosing a hand,
// and EventFrame_Game, which shows the throw on top of EventFrame_Select.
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
struct EventData_1;
struct EventData_5;
struct MatchEvent;
enum class BettingEventCon_STATE : int32_t;
enum class enum_EventData : int32_t;

// The reward for a number of wins in a row.
class ListItem_EventWinScore : public ListItem {
public:
    void SetUp(int Score, const EventData_5& reward);
    void Set_Clear(bool isClear); // whether the player has reached this reward

    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _ItemCount, text_WinCount;
    Ref<SceneObject> CheckBoxImg;
};

class EventFrame : public Component {
public:
    virtual void Init(BettingEventCon&) {} // called before the frame opens for the first time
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

    Ref<SceneObject> objNormalFrame, objRetryFrame; // shown before a game; shown during a game
    Ref<SceneObject> Obj_AllHands, Obj_LastThrow; // pictures above those frames: all hands; the hands of the last throw
    List<Ref<Image>> OwnHand, OtherHand;          // a picture for each hand, of which the last throw's is shown
    struct Hands {
        int Own, Other;
    };
    std::optional<Hands> LastThrow; // of the present game
    Ref<Button> GameStartButton_first, GameStartButton, GameEndButton;
    Ref<Text> textStartGame_first, textStartGame, textEndGame, textWinCount;
    // The reward if the player stops now; the reward if he wins once more.
    Ref<ListItem_EventWinScore> Reward_Now, Reward_Next;

private:
    void ShowChoice(const BettingEventCon& page); // shows the buttons for taking the reward and for playing on
    void ShowLastThrow(const BettingEventCon& page);
};

class EventFrame_Select : public EventFrame {
public:
    void Init(BettingEventCon& page) override;
    void Open(BettingEventCon& page) override;
    void ShowReached(int iWinScore);
    void ShowArrow(int iSelectID);
    void LetChoose(bool on);        // false during a throw; the next two are its parts
    void ableButtonFlame(bool on);  // shows or hides the buttons for the hands
    void ableHands(bool on);        // whether the hands can be pressed
    void btnPlay(bool on);          // whether btn_Play can be pressed, which throws the chosen hand
    void TellOver(const char* why); // locks the hands and btn_Play, and says why; btn_Pre leads to the reward

    List<Ref<ListItem_EventWinScore>> listItem_WingSocre;
    List<Ref<SceneObject>> objRPSArrow; // an arrow above each hand
    int preSelecID = -1;                // the hand whose arrow is shown; -1 for none
    Ref<SceneObject> objButtonFrame;
    List<Ref<Button>> BtnSelect;
    Ref<Button> btn_Pre, btn_Play;
    Ref<Text> txtBack, txtSelect, textSelectNotice;
};

class EventFrame_Game : public EventFrame {
public:
    void Close(BettingEventCon& page) override; // also ends the throw
    void StartGame(BettingEventCon& page);      // counts down and shows the result that the page got from the server

    Ref<SceneObject> targetObj;             // shows the server's hand
    List<Ref<SceneObject>> targetSelectImg; // a picture for each hand
    static constexpr int iWaitCount = 3;    // words that are shown before the server's hand
    Ref<Text> text_Talk;
    Ref<SceneTween> anim_Talk;
    float delay_animDuration_Wait = 0.53f, delay_WaitDelay_AnimEnd = 1;
    RunningRoutine talkRoutine;

private:
    void ShowHand(int hand); // hand: a hand, or NoHand to hide it
    Routine Talk(Ref<BettingEventCon> page, BettingEventCon_STATE result, int hand);
    void TellResult(const BettingEventCon& page, BettingEventCon_STATE result);
};

class BettingEventCon : public Component {
public:
    void Open();
    void OpenInfoUI(); // returns to the first frame
    void SetText_LevelLimitTextActive(bool on);
    void Receive_Select(const SP_ROCK_PAPER_SCISSORS& result);
    void ReceiveShopPoint(); // the player's points have changed

    // --- Presses
    void OnClick_OpenSelect_First(); // pays for a new game
    void OnClick_Select(int iSelectID);
    void OnClick_StartGame();  // throws the chosen hand
    void OnClick_EndGame();    // ends the game and takes the reward
    void OnClick_ReGame();     // after a throw: leads to the next throw, or to the first frame if the game is over
    void OnClick_OpenInfo();   // leads from the choice of a hand back to the first frame
    void OnClick_OpenSelect(); // continues a game that is already paid
    void Test();               // for developers: asks for a throw that doesn't count
    void ClickExplainButton(); // the window's button for explanations
    // --- The same for layouts whose frames don't follow each other by themselves
    void OnClick_OpenGame();     // leads from the choice of a hand to the frame of the throw
    void OpenSelect();           // leads back from there
    void GameResult(int eState); // leads on after a throw with this result, a BettingEventCon_STATE

    void ShowPoints();

    enum_EventData eEventData;
    Ref<SceneObject> objTitle;
    Ref<Text> textMyPoint, DateText, Text_LevelLimit;
    Ref<EventFrame_Info> objEventFrame_Info;
    Ref<EventFrame_Select> objEventFrame_Select;
    Ref<EventFrame_Game> objEventFrame_Game;

    MatchEvent Match() const; // how the game stands
    int iMaxRank() const;     // the highest number of wins that has a reward
    static constexpr int NoHand = -1;
    // The hand that the player has chosen, and the server's; forgotten when the throw is no longer shown.
    int iMySelect = NoHand, iTargetSelect = NoHand;
    BettingEventCon_STATE iGameResult{}; // the result of the last throw
    Ref<EventFrame> curFrame;            // usually EventFrame_Info or EventFrame_Select; null until one has opened
    RunningRoutine openUIRoutine;
    InputLock Throwing; // locks the screen until the throw has been shown

    BettingEventCon();

protected:
    void Disabled() override;

private:
    bool RenewEvent(); // called for each answer; if the event has gone, tells the player and returns false
    void ShowFrame(const Ref<EventFrame>& frame); // closes the others
    void OpenUI_Select();
    void Decide(int decision); // decision: a hand, or a value of MatchDecision
    Routine StartThrow();
    Routine OpenGameLater();

    std::shared_ptr<EventData_1> event; // as found last; never null
};
