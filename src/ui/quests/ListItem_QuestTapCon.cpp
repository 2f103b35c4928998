/*
 * Fills a row of the tracker, fits its height to its texts and turns a press into the tracker's
 * action for that kind of quest. Begin comes first: it stores the kind and index that the mark's
 * colour and the presses rely on, and hides the lines of earlier content. ShowMark and ShowGoals
 * then add to it, and sizing belongs after them because it measures the texts. The two lasting
 * glows replace each other, while the flashes are switched on separately and go off here when the
 * row is enabled.
 */
#include "ui/quests/ListItem_QuestTapCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"

COMPONENT(ListItem_QuestTapCon, Component,
          FIELDS(QuestType, Image_Icon, Image_TitleIcon, Text_QuestTitle, Text_Complete, Image_Warp,
                 RectTransform_Quest, RectTransform_Effect, QuestIndex, _ProcessEffect, _ClearEffect, _ResetEffect,
                 _ProgressEffect, SetRect),
          ACTIONS(ClickListItem, ClickRequestlistItem))

static constexpr float LeastHeight = 108, Below = 15; // Below: between the last text and the row's lower edge

void ListItem_QuestTapCon::Enabled() {
    EffectOff();
    ShowPart(_ResetEffect, false);
    ShowPart(_ProgressEffect, false);
}

// --- Texts and effects

void ListItem_QuestTapCon::Begin(QuestType_New kind, int index, const std::string& title) {
    const std::string color = TextColours::OfQuest(kind);
    Object().SetActive(true);
    QuestType = kind;
    QuestIndex = index;
    Text_QuestTitle->SetText(TextColours::RichTextColor(color, title));
    if (Image_TitleIcon) Image_TitleIcon->SetColor(TextColours::GetColorByHexadecimal(color));
    // ShowLine can show lines but not hide them, so leftovers of the previous quest have to go
    // here.
    HideLines();
}
// Takes its colour from QuestType, so it needs Begin to have run for the same quest.
void ListItem_QuestTapCon::ShowMark(bool isAwaited) {
    if (!Image_Icon) return;
    Image_Icon->SetSpriteName(isAwaited ? "Icon_Mark1" : "Icon_Mark2");
    Image_Icon->SetColor(TextColours::GetColorByHexadecimal(TextColours::OfQuest(QuestType)));
}
void ListItem_QuestTapCon::ShowLine(int place, const std::string& text) {
    // Texts beyond the row's last line are dropped: with 3 lines, places 0 to 2 are shown and
    // place 3 is ignored.
    if (!Text_Complete.Has(place)) return;
    Text_Complete[place]->SetText(text);
    ShowPart(Text_Complete[place], true);
}
void ListItem_QuestTapCon::ShowGoals(const List<std::string>& goals, bool areReached, int lineOfReward) {
    ShowProgress(areReached);
    // The note about the reward replaces the goals; none of them is listed any more.
    if (areReached) return ShowLine(lineOfReward, Words("UI.UIConQuest.Reward"));
    for (int i = 0; i < goals.Count(); ++i)
        if (!goals[i].empty()) ShowLine(i, goals[i]);
}
void ListItem_QuestTapCon::HideLines() {
    for (const Ref<Text>& line : Text_Complete) ShowPart(line, false);
}
// This is the text as Begin has coloured it, not the bare title that was passed in.
std::string ListItem_QuestTapCon::Title() const {
    return Text_QuestTitle->GetText();
}
std::string ListItem_QuestTapCon::Goals() const {
    std::string goals;
    // Hidden lines may still hold the text of an earlier quest, so visibility decides what counts.
    // Two spaces separate the lines.
    for (const Ref<Text>& line : Text_Complete)
        if (IsShown(line)) goals += (goals.empty() ? "" : "  ") + line->GetText();
    return goals;
}
void ListItem_QuestTapCon::ShowProgress(bool isCleared) {
    ShowPart(_ProcessEffect, !isCleared);
    ShowPart(_ClearEffect, isCleared);
}
void ListItem_QuestTapCon::EffectOff() {
    ShowPart(_ProcessEffect, false);
    ShowPart(_ClearEffect, false);
}
void ListItem_QuestTapCon::ResetEffect() {
    ShowPart(_ResetEffect, true);
}
void ListItem_QuestTapCon::ProgressEffect() {
    ShowPart(_ProgressEffect, true);
}

// --- Size

void ListItem_QuestTapCon::SetRectSize() {
    if (SetRect) SetSize();
}
void ListItem_QuestTapCon::SetSize() {
    // The height read next must belong to the current texts, so their layout is brought up to date
    // first.
    RectTransform_Quest->RebuildNow();
    // A negative Y, for texts that hang below their anchor, adds to the height. Texts 100 high at
    // Y -30 give 100 + 30 + 15 = 145; texts 40 high give 85, which is raised to 108.
    const float height =
        std::max(RectTransform_Quest->Height() - RectTransform_Quest->AnchoredPosition().Y + Below, LeastHeight);
    GetComponent<RectTransform>()->SetHeight(height);
    // in a list that takes the heights of its rows from their LayoutElement
    if (Ref<LayoutElement> size = GetComponent<LayoutElement>()) {
        size->SetLeast({size->Least().X, height});
        size->SetPreferred({size->Preferred().X, height});
    }
    if (!RectTransform_Effect) return;
    SceneObject& effects = RectTransform_Effect->Object();
    // The glows are stretched in proportion to LeastHeight: a row 216 high scales them by 2, while
    // their width keeps its scale.
    effects.SetLocalScale({effects.LocalScale().X, height / LeastHeight, 0});
}

// --- Presses

static Ref<QuestTapCon> Tracker() {
    return UIManager::instance->BaseScreenUI_->questTapCon;
}
void ListItem_QuestTapCon::ClickListItem() {
    // ClickRequestlistItem asks the tracker about a slipped row itself, so a request leaves before
    // that check below.
    if (QuestType == QuestType_New::Region) return ClickRequestlistItem();
    // in power-saving mode a press only closes windows
    if (Game().SaveModeCheck) return UIManager::instance->AllUIClose(false);
    if (Tracker()->HasSlippedUnderMouse(Object())) return;
    switch (QuestType) {
    case QuestType_New::Main: return Tracker()->ClickMainQuest();
    case QuestType_New::Sub:
    case QuestType_New::Munpa: return Tracker()->ClickQuest(QuestIndex, false);
    // The index comes from the game's own record of the special quest, not from this row.
    case QuestType_New::Special: return Tracker()->ClickSpecialQuest(Game().specialQuest->iQuestIndex, false);
    default: return;
    }
}
void ListItem_QuestTapCon::ClickRequestlistItem() {
    if (!Tracker()->HasSlippedUnderMouse(Object())) Tracker()->ClickRequest(QuestIndex);
}
