// The box in which people talk: one line of the talk table after the other, page by page, with a portrait. Who has
// several things to offer shows them in it as answers.
//
// There is one box. Starters show it and hand over the lines; their answer comes when it closes:
//
//     talk.ActiveIfIsDisEnable();
//     talk.NpcTalkStart_Many(quest.List_Quest_OfferNpcTalkIdx, [](int) { … });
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
enum class TalkSelectButton_Data_enum_Type : int32_t;
enum class enum_Select_Type : int32_t;

// An answer that the player can choose.
struct TalkSelectButton_Data {
    std::string _StringButton_Name;
    std::function<void()> _Dele_OnClick;
    TalkSelectButton_Data_enum_Type _enum_Type{};
};

class NpcTalkUIContainer : public UICon {
public:
    // --- Starting a talk. The answer gets the order that the talk was started with.
    void ActiveIfIsDisEnable(); // shows the box; before each talk
    void NpcTalkStart_Many(const List<int>& list_npcTalkidxs, Delegate_NpcTalkReceive dele);
    // For a talk that nobody has asked for: not before the player has closed what he reads or must answer. With
    // `isSudden` nothing that he has just done leads to it, so it doesn't come under a press either, nor beside a boss.
    void NpcTalkStart_Later(const List<int>& lines, bool isSudden, Delegate_NpcTalkReceive dele);
    void NpcTalkStart(int order, int npcTalkIdx, Delegate_NpcTalkReceive dele);

    // --- What the player presses
    void PressOn(); // goes on, unless the talk has only just come up under the player's finger
    void ClickNext();
    void ClickBefore();
    void ClickSkip();
    void EndTalk();
    void GoBack();                         // the back key: leaves the answers or the talk, unless it has to be heard
    bool IsLeft() const { return isLeft; } // that way: for who is told of its end
    void Close() override { ClickSkip(); }

    // --- Answers (NpcTalkUIContainer_Answers.cpp). A single one is taken at once.
    void Start_SelectTalk_DataSet(const List<TalkSelectButton_Data>& List_OnButtonClick, int NpcIndex);
    void SelectFuntion(enum_Select_Type e);
    void SelectFuntion(int i) { SelectFuntion(static_cast<enum_Select_Type>(i)); }

    // --- The server hears of lines that are marked for it
    void NPCTalkStart_To_Server(int TalkIndex);
    void NPCTalkEnd_To_Server(int TalkIndex);

    // --- Portrait (NpcTalkUIContainer_Portrait.cpp)
    void SpinePosRest(); // after a change of the screen

    // The part of the screen that nothing covers; holds the block of the main screen.
    Ref<RectTransform> _SaveModeRectTr;
    Ref<RectTransform> _TextContainer, SpineContainer;
    Ref<Image> Image_PictureChar;
    Ref<Text> Text_NpcName, Text_Content;
    Ref<Button> _Button_Before_Talk, _Button_Next_Talk, _Button_Skip;
    Ref<BlurOnOff> _BlurOnOff;
    Ref<RectTransform> _Text_Funtion_SelectCon; // the answers, and their place with and without a line above
    Ref<RectTransform> _Rect_Funtion_SelectCon_onTalk, _Rect_Funtion_SelectCon_None_Talk;
    List<Ref<Text>> _Dic_Serialize_Seletect_Button; // by enum_Select_Type
    Ref<Image> _Image_FuntionSelect_Button_Icon;
    std::string Str_SpineOn_SoundClip_Name; // when a portrait appears
    float fDelay = 0.03f;                   // seconds between two letters

    int NpcTalkIdx = 0; // the first line of the running talk; 0 none

protected:
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    enum class Way { Forward, Back }; // from the first page of a line, or from its last

    void AwaitTurn(const List<int>& lines, Delegate_NpcTalkReceive dele);
    void BeginTalk(const List<int>& lines, Delegate_NpcTalkReceive dele);
    Routine StartInTurn(std::shared_ptr<const List<int>> lines, Delegate_NpcTalkReceive dele);
    Routine StartWhenFree(List<int> lines, bool isSudden, Delegate_NpcTalkReceive dele);
    void StartLine(int index, Way way);
    Routine StartLineSoon(int index);
    void TalkStart(const std::string& talk);
    bool CompletePage(); // shows the rest of it at once; false when all of it was there
    void SetButton();
    void TalkLeghthCheck();
    int PagesBefore(int place) const; // of the lines before that one
    void TellServer(QUEST_MSG_TYPE type, int TalkIndex);
    void Finish(bool bSkip); // bSkip: the server hears of the lines that were left out
    void PutAway();          // closes the box, with all that belongs to the running talk
    Routine AlphaProcessOn();
    Routine AlphaProcessOff(bool bSkip);
    void FadeIn();
    void FadeSkip();
    void SetSafeArea();
    void TakeBlock();

    void ForgetTalk();
    void FillAnswers(const List<TalkSelectButton_Data>& offered, const _TextData_NPCInfo_New& npc);
    void PlaceAnswers(const RectTransform& like);

    void ShowSpeaker(const _TextData_NPCTalkInfo& line);
    static void PlayVoice(const _TextData_NPCTalkInfo& line);
    static std::string GetCharSpineFileName();
    void SetSpineObj(const std::string& fileName, bool bPc); // bPc: the player himself speaks
    Routine LoadSpine(std::string fileName, bool bPc);
    void ShowSpine(const Ref<SceneObject>& spine);
    void PlaceSpine(const Ref<SceneObject>& spine);
    void Talk();
    Routine NPCTalkDelayCo(float delay);
    void RandomSpine(); // from now on it moves a little now and then
    void StopRandomSpine();

    float seenFor = 0, pressedAt = 0;             // seconds; the latter of that time
    bool breaksIntoFight = false;                 // whoever hammers on hasn't seen yet that it is over
    List<std::weak_ptr<const List<int>>> waiting; // what is asked for again meanwhile comes once

    Delegate_NpcTalkReceive Receive_Old;
    int Order = 0;                            // what the talk was started with, for its answer
    List<int> _list_npcTalkidxs;              // the lines of the running talk
    int Listindex = 0;                        // the present one among them
    List<std::string> strArray;               // the pages of the present line
    int iTalkOrder = 0;                       // the present one
    int iTalkArrayCheck = 0, iTotalArray = 0; // its page among those of all lines, when it was last shown
    int _istrArray_TalkIndex = -1;            // the line of which the server hasn't heard yet
    bool CanSkip = true, CanBackMove = true;
    std::optional<std::string> strTemp; // a page that waits for the box to be shown
    float fWaitTime = 0;                // when it begins
    Dictionary<enum_Select_Type, TalkSelectButton_Data> _Dic_Serialize_Seletect_ButtonData;

    Dictionary<std::string, Ref<SceneObject>> dic_SpineChar;
    Ref<Skeleton> CurSkeletonGraphic;
    RunningRoutine alphaCoroutine, bundleCoroutine, _NPCTalkDelayCo, SpineCoroutine;
    bool _bAlphaCoroutine = false; // it is closing
    bool isLeft = false;
    int lastOrientation = 0;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;
};
