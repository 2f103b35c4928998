// The box in which NPCs and the player talk. It shows the lines of the talk table one after another, page by page, with
// a portrait. If an NPC has several things to offer, the player chooses one of them in the same box.
//
// There is only one box. To start a talk, pass it the lines; the function is called when it closes:
//
//     talk.NpcTalkStart_Many(quest.List_Quest_OfferNpcTalkIdx, [] { … });
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class BlurOnOff;
class Button;
class Image;
class RectTransform;
class Skeleton;
class Text;
class _TextData_NPCInfo_New;
class _TextData_NPCTalkInfo;
enum class QUEST_MSG_TYPE : int32_t;

// The buttons for answers. Null: there is none for this answer.
enum class enum_Select_Type : int32_t { Main = 0, Sub1 = 1, Sub2 = 2, Funtion = 3, Null = 4 };

// What an answer stands for: a quest of the story, a side quest, or what the NPC offers, such as the smith his work and
// then his store.
enum class TalkSelectButton_Data_enum_Type : int32_t { Main = 0, Sub = 1, Funtion = 2, Null = 3, SecondFuntion = 4 };

// An answer that the player can choose.
struct TalkSelectButton_Data {
    std::string _StringButton_Name;
    std::function<void()> _Dele_OnClick;
    TalkSelectButton_Data_enum_Type _enum_Type{};
};

class NpcTalkUIContainer : public UICon {
public:
    // --- Starting a talk. `dele` is called when it ends
    void NpcTalkStart_Many(const List<int>& list_npcTalkidxs, Callback<void()> dele);
    // The same for a talk that the game begins by itself: if another one is open, it has its turn after that.
    void NpcTalkStart_Later(const List<int>& lines, Callback<void()> dele);
    // Ends the talk of these lines, whether it runs or waits for its turn. What would follow it doesn't happen.
    void Drop(const List<int>& lines);
    // A talk of one line. order: given to `dele`, which can tell by it which of several talks has ended
    void NpcTalkStart(int order, int npcTalkIdx, Delegate_NpcTalkReceive dele);

    // --- Talks in a row, each of one line: the player can also go back to the one before
    // One of them. The caller hears how it has ended, and begins the next one. HasBeforeStory: there is one before it;
    // PlayFromBackStory: the player comes back to it, so that it begins with its last page
    void NpcTalkStart(int order, int npcTalkIdx, Delegate_NpcTalkReceive_AddBack dele, bool HasBeforeStory,
                      bool PlayFromBackStory);
    struct TempTalkContainer {
        List<int> NpcTalkIndex;                      // the lines
        Callback<void()> delegate_NpcTalkComleteEnd; // called once, when the row is over or skipped
        int order = -1;                              // the place of the running talk; -1: the row begins
    };
    // Leads such a row, from its first talk on: begins the next one, or the one before.
    void MainQuestRewardNpcTalk_ConfirmRecive(bool bSkip, bool IsFromBackTalk, TempTalkContainer TempContainer);

    // --- What the player presses
    void ClickNext();       // shows the rest of the page, then the next one; behind the last one the talk ends
    void ClickBefore();     // one page back, or to the talk before
    void ClickBeforeTalk(); // to the talk before, in a row of talks
    void ClickSkip();       // ends the talk; the server is told of the lines that the player hasn't read
    void EndTalk();         // ends it after its last page
    void SelectTalk_Array_Index(int index); // to that page of the line, from 0; behind the last one the talk ends
    void Close() override { ClickSkip(); }

    // --- Answers (NpcTalkUIContainer_Answers.cpp). If there is only one, it is taken at once
    void Start_SelectTalk_DataSet(const List<TalkSelectButton_Data>& List_OnButtonClick, int NpcIndex);
    void SelectFuntion(enum_Select_Type e); // takes the answer at that place; Null: closes the talk
    void SelectFuntion(int i) { SelectFuntion(static_cast<enum_Select_Type>(i)); }

    // --- The server is told when certain lines begin or end
    void NPCTalkStart_To_Server(int _istrArray_TalkIndex);
    void NPCTalkEnd_To_Server(int TalkIndex);
    void Daily_NPCTalkEnd_To_Server(int TalkIndex); // such a line leads out of the daily dungeon

    // --- Portrait (NpcTalkUIContainer_Portrait.cpp)
    void SpinePosRest(); // called when the screen's size has changed

    // The part of the screen that nothing covers. During a talk it holds the main screen's block with face and life.
    Ref<RectTransform> _SaveModeRectTr;
    Ref<RectTransform> _TextContainer, SpineContainer;
    Ref<Image> Image_PictureChar;
    Ref<Text> Text_NpcName, Text_Content;
    Ref<Button> _Button_Before_Talk, _Button_Next_Talk, _Button_Skip;
    Ref<Button> _Button_Before_Story; // for ClickBeforeTalk: only shown if there is a talk before
    Ref<BlurOnOff> _BlurOnOff;
    Ref<SceneObject> _Fading; // a BriefCover while the box goes: a thumb that comes down then steers afterwards
    // The list of answers, and its places with and without a line of text above it.
    Ref<RectTransform> _Text_Funtion_SelectCon;
    Ref<RectTransform> _Rect_Funtion_SelectCon_onTalk, _Rect_Funtion_SelectCon_None_Talk;
    List<Ref<Text>> _Dic_Serialize_Seletect_Button; // by enum_Select_Type
    Ref<Image> _Image_FuntionSelect_Button_Icon;
    std::string Str_SpineOn_SoundClip_Name; // the sound that plays when a portrait appears
    float fDelay = 0.03f;                   // seconds between two letters

    int NpcTalkIdx = 0; // the first line of the running talk; 0 for none

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    enum class Way { Forward, Back }; // begin with the first page of a line, or with its last one

    // How a talk stands among others in a row, see NpcTalkStart. Most stand alone.
    struct PlaceInRow {
        bool HasBeforeStory = false, PlayFromBackStory = false;
    };
    void StartTalk(const List<int>& list_npcTalkidxs, Callback<void()> dele, PlaceInRow place);
    void BeginTalk(const List<int>& lines, Callback<void()> dele, PlaceInRow place);
    void MakeRoom();            // ends what the player does, and closes all windows
    void Present();             // shows the running talk from its first line on
    void ActiveIfIsDisEnable(); // shows the box

    // --- Talks that wait (NpcTalkUIContainer_Turns.cpp)
    static bool MustTalkWait(); // it would cover the way back for a dead character, a draw, or a dialog
    // The talk begins once no other one runs and `mayBegin` allows it.
    void LetWait(const List<int>& lines, Callback<void()> dele, std::function<bool()> mayBegin, PlaceInRow place);
    Routine BeginWaiting(); // begins one after the other

    // --- Lines and pages
    void ShowLine(int index, Way way);
    void TalkStart(const std::string& talk); // shows a page of the line
    bool CompletePage(); // shows the rest of the page at once; false if the whole page was shown already
    void SetButton();
    void TalkLeghthCheck(); // hides the arrow to the next page on the last page of all lines
    void TellServer(QUEST_MSG_TYPE type, int TalkIndex);
    struct Ending {
        bool bSkip = false;     // the server is also told of the lines that the player has skipped
        bool BackStory = false; // he wants the talk before
    };
    void Finish(Ending how);
    void PutAway(); // closes the box and ends everything that belongs to the running talk
    Routine AlphaProcessOn();
    Routine AlphaProcessOff(Ending how);
    void FadeIn();
    void SetSafeArea();
    void TakeBlock();

    bool IsTalking() const { return NpcTalkIdx != 0; }
    bool IsChoosing() const; // the player is offered a list of answers
    void ForgetTalk();       // nobody hears of its end
    void FillAnswers(const List<TalkSelectButton_Data>& offered, const _TextData_NPCInfo_New& npc);
    void PlaceAnswers(const RectTransform& like);

    void ShowSpeaker(const _TextData_NPCTalkInfo& line);
    static void PlayVoice(const _TextData_NPCTalkInfo& line);
    static std::string GetCharSpineFileName();
    void SetSpineObj(const std::string& fileName, bool bPc); // bPc: the player's own character speaks
    Routine LoadSpine(std::string fileName, bool bPc);
    void ShowSpine(const Ref<SceneObject>& spine, bool bPc);
    void PlaceSpine(const Ref<SceneObject>& spine);
    void Talk(); // the portrait speaks for a moment
    Routine NPCTalkDelayCo(float delay);
    void RandomSpine(); // lets the portrait make a small movement now and then
    void StopRandomSpine();

    struct WaitingTalk {
        List<int> Lines;
        Callback<void()> Then;
        std::function<bool()> MayBegin;
        PlaceInRow Place;
    };
    List<WaitingTalk> waiting; // each is in here only once
    RunningRoutine turns;      // BeginWaiting, while anybody waits
    float endedAt = -1;        // game time at which the last talk has ended

    Callback<void()> Receive_Old;
    PlaceInRow placeInRow;       // of the running talk
    Ending ending;               // of the last one, while its receiver is called
    List<int> _list_npcTalkidxs; // the lines of the running talk
    int Listindex = 0;           // the present line's place in that list
    List<std::string> strArray;  // the pages of the present line
    int iTalkOrder = 0;          // the present page's place in that list
    float unreadUntil = 0;       // in seconds of real time: who has pressed before can't have read the page
    bool CanSkip = true, CanBackMove = true;
    Dictionary<enum_Select_Type, TalkSelectButton_Data> _Dic_Serialize_Seletect_ButtonData;

    Dictionary<std::string, Ref<SceneObject>> dic_SpineChar;
    Ref<Skeleton> CurSkeletonGraphic;
    RunningRoutine alphaCoroutine, bundleCoroutine, _NPCTalkDelayCo, SpineCoroutine;
    bool _bAlphaCoroutine = false; // the box is closing
    // The screen to which the box was fitted last.
    int lastOrientation = 0;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;
};
