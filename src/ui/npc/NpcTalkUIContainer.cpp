/*
 * Runs the box in which NPCs speak: it takes a list of lines, splits each into pages and types
 * them out letter by letter. A start goes through StartTalk, which begins the talk or lets it
 * wait; ShowLine then opens a line and TalkStart a page of it. Reading to the end, skipping and
 * going back all meet in Finish, whose fade-out puts the box away and then calls the receiver.
 * Listindex (the line), iTalkOrder (the page) and Receive_Old (the receiver) belong to the running
 * talk and must be given up before that call, since the receiver may start the next talk.
 */
#include "ui/npc/NpcTalkUIContainer.h"

#include "engine/Device.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "ui/framework/KeyMoment.h"
#include "ui/framework/SafeArea.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/BlurOnOff.h"
#include "ui/framework/widgets/TypeWriterEffect.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/TopLeftBlock.h"
#include "ui/older/PlayUIManager.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"

COMPONENT(NpcTalkUIContainer, UICon,
          FIELDS(_SaveModeRectTr, _TextContainer, SpineContainer, Image_PictureChar, Text_NpcName, Text_Content,
                 _Button_Before_Talk, _Button_Next_Talk, _Button_Skip, _Button_Before_Story, _BlurOnOff, _Fading,
                 _Text_Funtion_SelectCon, _Rect_Funtion_SelectCon_onTalk, _Rect_Funtion_SelectCon_None_Talk,
                 _Dic_Serialize_Seletect_Button, _Image_FuntionSelect_Button_Icon, Str_SpineOn_SoundClip_Name, fDelay),
          ACTIONS(ClickNext, ClickBefore, ClickSkip, ClickBeforeTalk, SelectTalk_Array_Index, SelectFuntion))
// For layouts with a way back to the talk before, and with a button for each page.
OPTIONAL(NpcTalkUIContainer, _Button_Before_Story, ClickBeforeTalk, SelectTalk_Array_Index)

namespace {
const _TextData_NPCTalkInfo* Line(int index) {
    return TextDataHolder::GetTextData_NPCTalkInfo().Find(index);
}
List<std::string> PagesOf(const _TextData_NPCTalkInfo& line) {
    // The mark @ separates pages: "a@b@c" gives three of them, numbered 0 to 2.
    return Split(line.strNPCTalk_Talk, "@");
}
std::string Coloured(const std::string& text) {
    return TextColours::StringFormat(text, TextColours::Talk);
}
// The older windows are hidden, but not closed: one of them may have begun the talk, and goes on after it.
void VeilOlderWindows(SceneObject& talk, bool on) {
    // Called when the box is shown and when it is hidden. The instance is tested first, as Game()
    // must not be used without it.
    if (const Ref<PlayUIManager> older = GameMain::Instance ? Game().PlayUIManager_ : nullptr)
        older->VeilWindows(&talk, on);
}
// Keeps the order of the lines and drops those without a row, with an entry in the log: {5, 7}
// becomes {5} if 7 is unknown.
List<int> KnownLines(const List<int>& lines) {
    List<int> known;
    for (int index : lines)
        if (Line(index))
            known.Add(index);
        else
            Log::Error("대화 목록에 없는 대화 : {}", index);
    return known;
}
} // namespace

// --- Starting

void NpcTalkUIContainer::ActiveIfIsDisEnable() {
    ComeIntoView(Object());
}

void NpcTalkUIContainer::NpcTalkStart_Many(const List<int>& list_npcTalkidxs, Callback<void()> dele) {
    StartTalk(list_npcTalkidxs, std::move(dele), {});
}
void NpcTalkUIContainer::StartTalk(const List<int>& list_npcTalkidxs, Callback<void()> dele, PlaceInRow place) {
    // An empty list starts nothing and doesn't call the receiver, unlike a list in which no line
    // is known.
    if (list_npcTalkidxs.Empty()) return;
    const List<int> lines = KnownLines(list_npcTalkidxs);
    if (lines.Empty()) { // whatever follows the talk still has to happen
        Object().SetActive(false);
        if (dele) dele();
        return;
    }
    if (!MustTalkWait()) return BeginTalk(lines, std::move(dele), place);
    // A talk that runs goes on to its end, unless it is the same: then it begins anew, when its turn has come.
    if (!IsTalking() || lines == _list_npcTalkidxs) {
        ForgetTalk();
        Object().SetActive(false);
    }
    LetWait(
        lines, std::move(dele), [] { return !MustTalkWait(); }, place);
}

void NpcTalkUIContainer::BeginTalk(const List<int>& lines, Callback<void()> dele, PlaceInRow place) {
    MakeRoom();
    ForgetTalk();          // or Enabled would take up the old one
    ActiveIfIsDisEnable(); // still empty, so that all its parts are ready for the first line
    // Filled in only once the box has been switched on. If a parent is still hidden, Enabled finds
    // this talk later and presents it, so it isn't presented twice.
    _list_npcTalkidxs = lines;
    NpcTalkIdx = lines.First();
    Receive_Old = std::move(dele);
    placeInRow = place;
    if (Object().ActiveInHierarchy()) Present(); // otherwise Enabled does, once the whole screen is back
}
void NpcTalkUIContainer::MakeRoom() {
    UIManager& windows = *UIManager::instance;
    PlayerControl& control = *Game().playerControl;
    // At a training dummy the player keeps his target, since the button for offline play depends on it.
    if (!windows.BaseScreenUI_ || !windows.BaseScreenUI_->NeedOfflIneButtonOnOff(control.GetClickedTarget()))
        control.ClearAllAction();
    windows.AllUIClose(false);
}
void NpcTalkUIContainer::Present() {
    // The fades colour this picture only if it is set. Clearing it keeps them away from the
    // speaker of the talk before.
    CurSkeletonGraphic = nullptr;
    TakeBlock(); // an older window may have asked for it since the last talk
    // An interrupted talk also comes through here, so it starts again from its first line and not
    // from where it stopped.
    Listindex = 0;
    // A talk that is reached by going back opens on its last page, as if the player had turned
    // back one page.
    ShowLine(NpcTalkIdx, placeInRow.PlayFromBackStory ? Way::Back : Way::Forward);
    FadeIn();
}

void NpcTalkUIContainer::NpcTalkStart(int order, int npcTalkIdx, Delegate_NpcTalkReceive dele) {
    // The box makes no use of `order`. It is kept for the receiver, which can tell by it which
    // talk has ended.
    NpcTalkStart_Many({npcTalkIdx}, [order, dele = std::move(dele)] {
        if (dele) dele(order);
    });
}

// --- Talks in a row

void NpcTalkUIContainer::NpcTalkStart(int order, int npcTalkIdx, Delegate_NpcTalkReceive_AddBack dele,
                                      bool HasBeforeStory, bool PlayFromBackStory) {
    // Adds to the receiver how the talk ended. AlphaProcessOff sets `ending` just before the call.
    // If StartTalk calls the receiver itself because the line is unknown, `ending` is at its
    // default, which counts as read to the end.
    const auto ended = [this, order, dele = std::move(dele)] {
        const Ending how = std::exchange(ending, {}); // the next talk may end within this call, if its line is unknown
        if (dele) dele(order, how.bSkip, how.BackStory);
    };
    StartTalk({npcTalkIdx}, ended, {HasBeforeStory, PlayFromBackStory});
}
void NpcTalkUIContainer::MainQuestRewardNpcTalk_ConfirmRecive(bool bSkip, bool IsFromBackTalk,
                                                              TempTalkContainer TempContainer) {
    // `order` comes in as the place of the talk that has just ended. From 1 it goes to 2, or to 0
    // if the player went back; to begin with talk 0, it has to come in as -1.
    TempContainer.order += IsFromBackTalk ? -1 : 1;
    const int order = TempContainer.order;
    // A skip leaves the whole row and not just one talk. Running past either end of the row also
    // finishes it.
    if (bSkip || !TempContainer.NpcTalkIndex.Has(order)) {
        if (TempContainer.delegate_NpcTalkComleteEnd) TempContainer.delegate_NpcTalkComleteEnd();
        return;
    }
    const int line = TempContainer.NpcTalkIndex[order];
    // The row moves into the receiver here, so `order` and `line` have to be read before. The
    // receiver holds the new order and calls this method again, which is how the row advances.
    const auto ended = [this, row = std::move(TempContainer)](int, bool isSkipped, bool goesBack) {
        MainQuestRewardNpcTalk_ConfirmRecive(isSkipped, goesBack, row);
    };
    // The first talk of the row has nothing before it, so it gets no way back.
    NpcTalkStart(order, line, ended, order != 0, IsFromBackTalk);
}

void NpcTalkUIContainer::ShowLine(int index, Way way) {
    const _TextData_NPCTalkInfo* line = Line(index);
    if (!line) return Object().SetActive(false);
    PlayVoice(*line);
    CanBackMove = line->CanRewind;
    CanSkip = line->CanSkip;
    ShowSpeaker(*line);
    strArray = PagesOf(*line);
    iTalkOrder = way == Way::Back ? strArray.Count() - 1 : 0;
    Text_Content->SetText("");
    // Happens whenever a line is opened, also when the player turns back into it. Lines without a
    // start value send nothing.
    NPCTalkStart_To_Server(line->iNPCTalk_Index);
    TalkStart(strArray[iTalkOrder]);
    Object().SetAsLastSibling();
}

// --- Pages

void NpcTalkUIContainer::TalkStart(const std::string& talk) {
    // The buttons depend on the page and the line, so callers have to set iTalkOrder and Listindex
    // before they come here.
    SetButton();
    TalkLeghthCheck();
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(Text_Content);
    letters->fDelay = fDelay;
    // In a hidden box the typing isn't started. Enabled presents the talk again when the box comes
    // back.
    if (Object().ActiveInHierarchy()) letters->ShowTyping(talk, Coloured);
}

void NpcTalkUIContainer::TalkLeghthCheck() {
    const int iTalkArrayCheck = iTalkOrder + 1, iTotalArray = strArray.Count(); // the next page of this line
    // The button stays while this line has another page or the list another line. On page 2 of 2
    // in the only line, 2 < 2 and 1 < 1 both fail, and it goes.
    ShowPart(_Button_Next_Talk, iTalkArrayCheck < iTotalArray || Listindex + 1 < _list_npcTalkidxs.Count());
}
void NpcTalkUIContainer::SetButton() {
    ShowPart(_Button_Skip, CanSkip && !IsChoosing());
    const bool hasTalkBefore = CanBackMove && placeInRow.HasBeforeStory;
    // The way back needs the line's permission, and either a talk before this one or an earlier
    // page or line within it.
    ShowPart(_Button_Before_Talk, hasTalkBefore || (CanBackMove && (iTalkOrder > 0 || Listindex > 0)));
    ShowPart(_Button_Before_Story, hasTalkBefore);
}

bool NpcTalkUIContainer::CompletePage() {
    // True means that the press was used up to show the rest of the page, so callers stop there
    // and don't turn the page as well.
    return TypeWriterEffect::On(Text_Content)->Complete();
}

void NpcTalkUIContainer::ClickNext() {
    // During a choice this press chooses nothing, and doesn't turn a page.
    if (IsChoosing()) return SelectFuntion(enum_Select_Type::Null);
    constexpr float Pause = 0.15f; // the usual one of a double press, which only shows the rest of the page
    if (CompletePage()) {
        unreadUntil = Clock::RealTime() + Pause;
        return;
    }
    // Compares when the press began, not when it ended. If the page was completed at 10.00 s, a
    // press begun at 10.10 is ignored, and one begun at 10.20 turns the page.
    if (DoublePress::Began() < unreadUntil) return; // however long his finger stays
    ++iTalkOrder;
    if (iTalkOrder < strArray.Count()) return TalkStart(strArray[iTalkOrder]);
    if (Listindex + 1 >= _list_npcTalkidxs.Count()) return EndTalk();
    ShowLine(_list_npcTalkidxs[++Listindex], Way::Forward);
}
void NpcTalkUIContainer::ClickBefore() {
    if (CompletePage()) return;
    // Leaves only the cases in which an earlier page or line exists, so Listindex can't fall below
    // 0 further down.
    if (iTalkOrder == 0 && Listindex == 0) return ClickBeforeTalk();
    // May become -1 for a moment. ShowLine then sets it to the last page of the line before.
    --iTalkOrder;
    if (iTalkOrder >= 0)
        TalkStart(strArray[iTalkOrder]);
    else
        ShowLine(_list_npcTalkidxs[--Listindex], Way::Back);
}

void NpcTalkUIContainer::SelectTalk_Array_Index(int index) {
    if (CompletePage()) return;
    // `index` is a page of the current line. One that doesn't exist ends the talk, even if the
    // list has more lines.
    if (!strArray.Has(index)) return EndTalk();
    iTalkOrder = index;
    TalkStart(strArray[index]);
}

// --- Closing

void NpcTalkUIContainer::EndTalk() {
    Finish({});
}
void NpcTalkUIContainer::ClickSkip() {
    Finish({.bSkip = true});
}
void NpcTalkUIContainer::ClickBeforeTalk() {
    if (placeInRow.HasBeforeStory) Finish({.BackStory = true});
}
void NpcTalkUIContainer::Finish(Ending how) {
    // True only while the box fades out. Without this test a second press would restart the fade,
    // and could replace the way in which the talk ends.
    if (_bAlphaCoroutine) return;
    Stop(alphaCoroutine);
    Start(alphaCoroutine, AlphaProcessOff(how));
}

void NpcTalkUIContainer::FadeIn() {
    // Both fades run in the same slot, so starting one ends the other and they never colour the
    // picture against each other.
    Stop(alphaCoroutine);
    Start(alphaCoroutine, AlphaProcessOn());
}
Routine NpcTalkUIContainer::AlphaProcessOn() {
    constexpr float Length = 0.25f;
    _bAlphaCoroutine = false; // the box may have been closing just now
    ShowPart(_Fading, false);
    if (CurSkeletonGraphic) CurSkeletonGraphic->SetColor(Color::White.WithAlpha(0));
    for (float passed = 0; passed < Length;) {
        passed += Clock::FrameTime();
        // With frames of 0.1 s the alpha goes 0.4, 0.8 and then 1, as 1.2 is cut off.
        if (CurSkeletonGraphic) CurSkeletonGraphic->SetColor(Color::White.WithAlpha(Clamp01(passed / Length)));
        co_await NextFrame();
    }
}

Routine NpcTalkUIContainer::AlphaProcessOff(Ending how) {
    constexpr float Length = 0.1f;
    _bAlphaCoroutine = true;
    ShowPart(_Fading, true);
    for (float passed = 0; passed < Length;) {
        passed += Clock::FrameTime();
        if (CurSkeletonGraphic) CurSkeletonGraphic->SetColor(Color::White.WithAlpha(1 - Clamp01(passed / Length)));
        co_await NextFrame();
    }
    if (how.bSkip)
        for (int i = Listindex + 1; i < _list_npcTalkidxs.Count(); ++i) NPCTalkStart_To_Server(_list_npcTalkidxs[i]);
    PutAway();
    // The old talk is forgotten first: the receiver may start the next one, which has its own line and receiver.
    NpcTalkIdx = 0;
    // Takes the receiver out of the field before the call, so that a new talk begun in it can
    // store its own without losing it afterwards.
    const auto receive = std::exchange(Receive_Old, nullptr);
    ending = how;
    if (receive) Guarded("end of a talk", [&] { receive(); });
    // Not every receiver takes the value out, so it is reset here. Otherwise the next talk could
    // seem skipped although it wasn't.
    ending = {};
    _bAlphaCoroutine = false;
}
void NpcTalkUIContainer::PutAway() {
    Game().StropVoice();
    _list_npcTalkidxs.Clear();
    Listindex = 0;
    // Whatever still runs for this talk is stopped before the box is hidden.
    Stop(_NPCTalkDelayCo);
    StopRandomSpine();
    UIManager& windows = *UIManager::instance;
    if (Game()._bCamera_Action) {
        if (_BlurOnOff) _BlurOnOff->BlurOff();
        windows.StopCameraAction();
        if (_BlurOnOff) _BlurOnOff->BlurOn();
    }
    ShowPart(_Fading, false);
    Object().SetActive(false);
    endedAt = Clock::GameTime();
}

// --- The server

void NpcTalkUIContainer::TellServer(QUEST_MSG_TYPE type, int TalkIndex) {
    // Any type other than ON_QUEST is logged as an end (종료). That fits the two callers below, of
    // which one reports starts and the other ends.
    const bool begins = type == QUEST_MSG_TYPE::QUEST_MSG_NPCTALK_ON_QUEST;
    Log::Info("서버로 대화 {} 알리기 {}", begins ? "시작" : "종료", TalkIndex);
    // The quest sent is the current main quest, whichever quest the line itself belongs to.
    Game().networkMain->QuestProcess(ToInt(type), Game().mainQuest->iQuestIndex, 0, TalkIndex, false);
}
void NpcTalkUIContainer::NPCTalkStart_To_Server(int _istrArray_TalkIndex) {
    const _TextData_NPCTalkInfo* line = Line(_istrArray_TalkIndex);
    if (line && line->HasTalkStartValue()) TellServer(QUEST_MSG_TYPE::QUEST_MSG_NPCTALK_ON_QUEST, _istrArray_TalkIndex);
}
// TellAboutQuest passes the last line of the list, so only that line's end value decides whether
// the server is told.
void NpcTalkUIContainer::NPCTalkEnd_To_Server(int TalkIndex) {
    const _TextData_NPCTalkInfo* line = Line(TalkIndex);
    if (line && line->HasTalkEndValue()) TellServer(QUEST_MSG_TYPE::QUEST_MSG_TALK_ORDER, TalkIndex);
}
void NpcTalkUIContainer::Daily_NPCTalkEnd_To_Server(int TalkIndex) {
    const _TextData_NPCTalkInfo* line = Line(TalkIndex);
    // The same test as for other talks, but here the end leads out of the dungeon and isn't
    // reported as quest progress.
    if (line && line->HasTalkEndValue()) Game().networkMain->Daily_Dungeon_Out();
}

// --- Shown and hidden

void NpcTalkUIContainer::Enabled() {
    SetSafeArea();
    if (IsTalking()) { // it was interrupted, and begins again
        // The receiver is taken out first, because StartTalk forgets the running talk before it
        // lets the same one wait. The list can be passed as it is, since StartTalk copies it
        // before that.
        if (MustTalkWait()) return StartTalk(_list_npcTalkidxs, std::exchange(Receive_Old, nullptr), placeInRow);
        MakeRoom();
        Present();
    }
    if (GameMain::Instance && Game().playerControl) Gathering::Get().LifeActionCancel();
    TakeBlock();
    VeilOlderWindows(Object(), true);
    Object().SetAsLastSibling();
}
void NpcTalkUIContainer::TakeBlock() {
    if (_SaveModeRectTr) TopLeftBlock::Lend(&_SaveModeRectTr->Object());
}
// Undoes what Enabled did: the older windows come back, and the lent block is returned.
void NpcTalkUIContainer::Disabled() {
    VeilOlderWindows(Object(), false);
    if (_SaveModeRectTr) TopLeftBlock::GiveBack(&_SaveModeRectTr->Object());
}
void NpcTalkUIContainer::Step() {
    // Moves the mark along while letters appear, so a press that began before the page was
    // complete doesn't turn it.
    if (TypeWriterEffect::On(Text_Content)->IsWriting()) unreadUntil = Clock::RealTime();
    constexpr float Reaction = 1; // longer than for other keys, as Space also attacks
    const bool goesOn = Input::WentDown(KeyCode::Space) || Input::WentDown(KeyCode::Return);
    // During a choice the keys do nothing, whereas ClickNext itself would then choose nothing and
    // so end the choice.
    if (goesOn && KeyMoment::IsOver(Object(), Reaction) && !IsChoosing() && Pointer::Reaches(Object())) ClickNext();
    const Vector2 screen = Input::ScreenSize();
    // The orientation is compared as well, because turning a device by half a circle moves its
    // edges but leaves width and height the same.
    if (screen.X != _fOldScreenWidth || screen.Y != _fOldScreenHeight || Device().Orientation != lastOrientation)
        SetSafeArea();
}

void NpcTalkUIContainer::SetSafeArea() {
    const Vector2 screen = Input::ScreenSize();
    // These values are stored so that Step fits the box again only after a change, and not in each
    // frame.
    lastOrientation = Device().Orientation;
    _fOldScreenWidth = screen.X;
    _fOldScreenHeight = screen.Y;
    if (_SaveModeRectTr) SafeArea::Now().Fit(*_SaveModeRectTr);
    SpinePosRest();
}
