/*
 * Fills the rows of the quest tracker from the stored quests, and folds or unfolds the panel that
 * holds them. A refresh runs through Update_QuestCon: it waits while a row is held down, notes
 * what lies under the mouse, hides the quest rows and fills them again. Then it updates the rows
 * of requests, dungeons and the clan, lays them out and raises RowsChanged. What was noted before
 * the change lets HasSlippedUnderMouse judge a press that comes just after it. Folding and the
 * choice of a tab share _bIsOn_Real and i32LastSelectTab, so a press on a tab must compare both
 * before it changes them.
 */
#include "ui/quests/QuestTapCon.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/ListItem_Reserch.h"
#include "ui/quests/ListItem_TargetHuntInfo.h"

COMPONENT(QuestTapCon, QuestCourse,
          FIELDS(RectTransform_Quest, QuestCon, SearchPartyCon, ReserchCon, Image_Back_Of_Btn, ListItem_QuestTapCon,
                 ListItem_RequestTapCon, ListItem_MunpaTapCon, Tab_PartyDungeon, Tab_DailyDungeon, Tab_BangpaRaid,
                 listItem_Reserch, Anim, Button_TargetHuntSetting, Obj_TargetHuntListView, ListItem_TargetHuntInfos),
          ACTIONS(ClickOnOffButton, Click_QuestPartyCon, Rebuilder_RectTransform_Quest, OnClickNextTarget,
                  ClickTargetHuntSetting, ClickTargetHuntDelete))

static constexpr float OutOfSight = 640; // how far the panel moves to the left when it folds
// Places in ListItem_QuestTapCon.
static constexpr int StoryRow = 0, FirstSideRow = 1, SpecialRow = FirstSideRow + Limits::SideQuests;

// --- The panel

void QuestTapCon::Created() {
    // ShowTab uses a tab's number as the index in this list. So the buttons must stand in the
    // order of Tab, and each needs a child called "Mark": one without it would shift all marks
    // behind it.
    for (const Ref<Image>& button : Image_Back_Of_Btn)
        if (Ref<SceneObject> mark = button->Object().FindChild("Mark")) List_TabObjects.Add(mark);
    if (!Anim) return;
    // Must be read before the first Slide, which moves the part away. The scene therefore has to
    // hold the panel in its unfolded place.
    openAt = Anim->GetComponent<RectTransform>()->AnchoredPosition().X;
    Slide(0);
}

// Moves the panel in or out. When it is folded, it lies beyond the left edge of the screen.
void QuestTapCon::Slide(float seconds) {
    const Ref<RectTransform> part = Anim->GetComponent<RectTransform>();
    // A slide that is still running would otherwise go on pulling the part to its old goal.
    Tween::KillOf(part);
    // Reckoned from openAt and not from the present place, so that a slide broken off halfway
    // doesn't shift the panel for good. With openAt at 10, the folded panel lies at 10 - 640 =
    // -630.
    const float to = _bIsOn_Real ? openAt : openAt - OutOfSight;
    if (seconds > 0)
        Tween::MoveXTo(part, to, seconds);
    else
        part->SetAnchoredPosition({to, part->AnchoredPosition().Y});
}

void QuestTapCon::OnOff(bool IsTryOn) {
    // On the beginners' map the panel can be unfolded but not folded.
    const bool isAllowed = IsTryOn || Game().MyMapIndex != BeginnersMap;
    if (isAllowed && IsTryOn != _bIsOn_Real) {
        DoublePress::Switches();
        const char* clip = IsTryOn ? "BaseScreen_QuestTapOpen" : "BaseScreen_LoginQuestTapClose";
        // Has to change before Slide, which reads it to choose the direction.
        _bIsOn_Real = IsTryOn;
        if (Anim) {
            Anim->Play(clip);
            // The slide takes as long as the clip, so both end together.
            Slide(Animation::Length(clip));
        }
    }
    Rebuilder_RectTransform_Quest();
}

void QuestTapCon::Click_QuestPartyCon(int Click) {
    if (!_bIsOn_Real)
        OnOff(true);
    else if (Click == i32LastSelectTab)
        OnOff(false);
    // Comes after the comparison above, since it overwrites i32LastSelectTab. It also marks the
    // tab again when the press has just folded the panel, which is why the mark is taken away
    // below.
    ShowTab(Click);
    // while the panel is folded, no tab is marked
    if (!_bIsOn_Real && List_TabObjects.Has(Click)) ShowPart(List_TabObjects[Click], false);
}
void QuestTapCon::ShowTab(int tab) {
    if (Game().isOlderScreen) tab = QuestTab;
    for (int i = 0; i < List_TabObjects.Count(); ++i) ShowPart(List_TabObjects[i], i == tab);
    i32LastSelectTab = tab;
    // Another number only clears the marks and is remembered; the three parts stay as they are.
    if (tab < QuestTab || tab > TargetTab) return;
    ShowPart(QuestCon, tab == QuestTab);
    ShowPart(SearchPartyCon, tab == PartyTab);
    ShowPart(ReserchCon, tab == TargetTab);
    // The part must be shown by now, because Update_QuestCon does nothing while QuestCon is
    // hidden.
    if (tab == QuestTab) Update_QuestCon();
    if (tab == TargetTab) SetTargetHuntView();
}

// --- The rows of the quests

constinit Handlers<> QuestTapCon::RowsChanged;

void QuestTapCon::Update_QuestCon() {
    constexpr float Moment = 0.1f;
    if (!QuestCon || !QuestCon->ActiveInHierarchy()) return;
    // Filling the rows now could put another quest under a press that has already begun. The
    // refresh is tried again after a moment, and however many calls come meanwhile, one timer is
    // enough.
    if (IsRowPressed()) {
        if (!IsDelayed("Update_QuestCon")) After("Update_QuestCon", Moment, [this] { Update_QuestCon(); });
        return;
    }
    // Must come before the rows are hidden and filled, while they still show what the player sees.
    NoteAim();
    for (const Ref<::ListItem_QuestTapCon>& row : ListItem_MunpaTapCon) row->Object().SetAsLastSibling();
    for (const Ref<::ListItem_QuestTapCon>& row : ListItem_QuestTapCon) ShowPart(row, false);
    if (!FillQuests()) return RowsChanged.Fire();
    for (const auto* rows : {&ListItem_QuestTapCon, &ListItem_RequestTapCon})
        for (const Ref<::ListItem_QuestTapCon>& row : *rows)
            if (IsShown(row)) row->SetRectSize();
    Update_Request();
    Update_PartyDungeonTab();
    Update_DaliyDungeonTab();
    Update_BangpaRaid();
    Update_MunpaQuest();
    Rebuilder_RectTransform_Quest();
    After("Rebuilder_RectTransform_Quest", 0.02f); // once more when the texts have their final sizes
    RowsChanged.Fire();
}

// --- Presses while the rows change

bool QuestTapCon::IsRowPressed() const {
    return RectTransform_Quest && std::ranges::any_of(RectTransform_Quest->Object().GetComponentsInChildren<Control>(),
                                                      [](const Ref<Control>& control) { return control->IsPressed(); });
}
// The quest of a row, or 0 for the main quest's row: that one is always the first, while other quests can move to
// another row.
int QuestTapCon::QuestIn(SceneObject& row) const {
    // A row that isn't a ListItem_QuestTapCon gives 0, too.
    const Ref<::ListItem_QuestTapCon> held = row.GetComponent<::ListItem_QuestTapCon>();
    return held && held != ListItem_QuestTapCon[StoryRow] ? held->QuestIndex : 0;
}
void QuestTapCon::NoteAim() {
    constexpr float Reaction = 0.4f; // seconds
    // An aim that still holds is kept. With refreshes at 10.0 and 10.2 seconds, the one noted
    // first counts until 10.4; the second refresh would otherwise note a quest that has only just
    // slipped under the mouse.
    if (!RectTransform_Quest || Clock::RealTime() < aim.Until) return;
    const Vector2 mouse = Input::MousePosition();
    const SceneObject& rows = RectTransform_Quest->Object();
    for (int i = 0; i < rows.ChildCount(); ++i)
        if (const Ref<SceneObject> row = rows.Child(i); row->ActiveSelf() && row->Rectangle()->Contains(mouse))
            aim = {row, QuestIn(*row), mouse, Clock::RealTime() + Reaction};
}
bool QuestTapCon::HasSlippedUnderMouse(SceneObject& row) const {
    constexpr float Still = 20; // pixels
    // After the reaction time, or once the mouse has moved 20 pixels, the player is taken to have
    // aimed at the new rows.
    if (Clock::RealTime() >= aim.Until || Vector2::Distance(Input::MousePosition(), aim.Mouse) >= Still) return false;
    // Both must match, since rows are used again for other quests. If a row held quest 7 and now
    // holds 9, the row is the same but the press was meant for 7.
    const bool isWhatHeMeant = aim.Row == Ref<SceneObject>(&row) && aim.Quest == QuestIn(row);
    return !isWhatHeMeant;
}

// --- What the rows show

// False when a quest is stored as another kind than it is. Then the quests after it aren't shown, and the rows below
// the quests stay as they are.
bool QuestTapCon::FillQuests() {
    GameMain& game = Game();
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    // If the table doesn't know the quest, its row stays hidden, as Update_QuestCon has left it.
    if (const Quest* quest = quests.Find(game.mainQuest->iQuestIndex))
        FillRow(*ListItem_QuestTapCon[StoryRow], QuestType_New::Main, *quest, *game.mainQuest);
    if (const Quest* quest = quests.Find(game.specialQuest->iQuestIndex)) {
        if (quest->iQuest_Type != ToInt(QuestType_New::Special)) {
            Log::Warning("특수퀘스트 인덱스 설정 오류 : {}", quest->iQuest_Index);
            return false;
        }
        FillRow(*ListItem_QuestTapCon[SpecialRow], QuestType_New::Special, *quest, *game.specialQuest);
    }
    const auto& sideQuests = game.dic_RegistSubQuestData;
    const auto stageOf = [&](int index) {
        const QuestData_Main& held = *sideQuests[index];
        // Goals count only once the quest has been accepted.
        return held.bProgress && quests.IsClear(held) ? QuestStage::Claimable : QuestStage::UnderWay;
    };
    // Counted apart from the loop, so that a quest missing from the table leaves no empty row.
    int place = FirstSideRow;
    for (const int index : QuestsInOrder(QuestList::Tracker, sideQuests.Keys(), stageOf)) {
        const Quest* quest = quests.Find(index);
        if (!quest) continue;
        if (quest->iQuest_Type != ToInt(QuestType_New::Sub)) {
            Log::Warning("서브퀘스트 인덱스 설정 오류 : {}", index);
            return false;
        }
        if (place == SpecialRow) break; // all rows for side quests are filled
        FillRow(*ListItem_QuestTapCon[place++], QuestType_New::Sub, *quest, *sideQuests[index]);
    }
    return true;
}

void QuestTapCon::FillRow(::ListItem_QuestTapCon& row, QuestType_New kind, const Quest& quest,
                          const QuestData_Main& data) {
    const bool isMain = kind == QuestType_New::Main;
    const std::string nameOfKind = isMain ? "" : "[" + TextData_QuestInfo::GetQuestTypeName(kind) + "] ";
    row.Begin(kind, quest.iQuest_Index, nameOfKind + quest.GetName());
    ShowPart(row.Image_Warp, false);
    ShowLines(row, quest, data);

    const bool isDone = data.bProgress && TextDataHolder::GetTextData_QuestInfo().IsClear(data);
    // A main quest that isn't accepted yet also begins with a conversation.
    const bool beginsWithTalk = isMain && (!data.bProgress || quest.BeginsWith(GoalType::Talk));
    row.ShowMark(isDone || beginsWithTalk); // the next step is a conversation with somebody
}
// The lines of a row: what is missing to begin the quest, that its reward waits, or its goals.
void QuestTapCon::ShowLines(::ListItem_QuestTapCon& row, const Quest& quest, const QuestData_Main& data) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    if (!data.bProgress) {
        const std::string missing = quests.WhatIsMissing(quest.iQuest_Index);
        // Empty when nothing stands in the way; then the line invites the player to accept the
        // quest.
        row.ShowLine(0, missing.empty() ? Words("UI.UIConQuest.Accept") : missing);
        return row.EffectOff();
    }
    row.ShowGoals(quests.FindString_Of_Goal(quest.iQuest_Index), quests.IsClear(data));
}

void QuestTapCon::Rebuilder_RectTransform_Quest() {
    if (RectTransform_Quest) RectTransform_Quest->RebuildNow();
}

// Looks through hidden rows as well, and gives null if no row has the quest.
static ListItem_QuestTapCon* RowOf(const List<Ref<ListItem_QuestTapCon>>& rows, int quest) {
    for (const Ref<ListItem_QuestTapCon>& row : rows)
        if (row->QuestIndex == quest) return row.Get();
    return nullptr;
}
void QuestTapCon::QuestResetEffect(int QuestIndex, bool IsLocal) {
    if (!_bIsOn_Real) return;
    // IsLocal decides which list is searched, so a request's number is never looked up among the
    // quests.
    if (auto* row = RowOf(IsLocal ? ListItem_RequestTapCon : ListItem_QuestTapCon, QuestIndex)) row->ResetEffect();
}
void QuestTapCon::QuestProgressEffect(int QuestIndex, bool IsLocal) {
    if (!_bIsOn_Real) return;
    if (auto* row = RowOf(IsLocal ? ListItem_RequestTapCon : ListItem_QuestTapCon, QuestIndex)) row->ProgressEffect();
}
void QuestTapCon::DungeonProgressEffect() {
    if (Tab_PartyDungeon) Tab_PartyDungeon->ProgressEffect();
}
