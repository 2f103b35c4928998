/*
 * Shows the newest chat lines in a fixed set of rows, which are reused instead of created. A new
 * line reaches AddChat through the LineCame handler, goes into the uppermost row, which moves to
 * the bottom, and restarts the fade; a change of filter refills the rows from list_ChatID. Both
 * paths end in Arrange, which leaves the final sizes to FitRows one frame later. The order of the
 * children is the order of age, oldest first, and both the reuse and the hiding of rows depend on
 * it.
 */
#include "ui/chat/MiniChattingUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/LineLayout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/state/OperatorModes.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/chat/VillainMark.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/NamePlaces.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_MiniChat, Component, FIELDS(Ground, Text_Chatting, _VillainMark), ACTIONS())
COMPONENT(MiniChattingUIContainer, Component, FIELDS(RectTransform_MiniChat, canvasGroup, fWaitTime), ACTIONS())

// --- A row

// A whisper of the player is kept under the name of who hears it. Here each line begins with who has said it.
static Data_Chat UnderItsAuthor(Data_Chat line) {
    const bool isOwnWhisper = line.iType == enum_ChatType::Whisper && line.isendOfRecv == Data_Chat::Sent;
    // The parameter is a copy, so the stored line keeps the name of the hearer. Without an own
    // character the name stays as it is.
    if (const Ref<PC> own = OwnCharacter(); own && isOwnWhisper) line.strName = own->userName;
    return line;
}
void ListItem_MiniChat::Show(const Data_Chat& line) {
    // The text has to be set before SetSize, which measures the row's height from it.
    Text_Chatting->SetText(UnderItsAuthor(line).LineText(UICon_Chat::StartOfLine(line.iType)).Text);
    SetVillain(line._IsVillain);
    Object().SetActive(true);
    SetSize();
}

void ListItem_MiniChat::SetVillain(bool IsVillain) {
    ShowVillainMark(_VillainMark, *Text_Chatting, IsVillain);
}

void ListItem_MiniChat::SetSize() {
    constexpr float Rim = 4; // the space above and below the text
    const float height = Text_Chatting->PreferredHeight();
    Text_Chatting->Rectangle().SetHeight(height);
    Object().Rectangle()->SetHeight(height + Rim);
}
float ListItem_MiniChat::WidthOfWords() const {
    // The difference of row and most is the margin beside the text. In a row of 300 with a text
    // box of 280, words of 100 give 120; words of 400 count as 280 and give the full 300.
    const float row = Object().Parent()->Rectangle()->Width(), most = Text_Chatting->Rectangle().Width();
    return std::min(Text_Chatting->PreferredWidth(), most) + row - most;
}

// --- The strip

void MiniChattingUIContainer::Created() {
    // The rows set their heights themselves.
    if (const auto rows = RectTransform_MiniChat->GetComponent<LineLayout>()) rows->SetControlsSize(true, false);
    constexpr float Pause = 0.1f;
    Repeat("ShowFight", Pause, Pause, [this] { ShowFight(); });
}

void MiniChattingUIContainer::Enabled() {
    // Arrange starts no fitting while the strip is hidden, so it is made up for here.
    Start(FitRows());
}

void MiniChattingUIContainer::Arrange() {
    RectTransform_MiniChat->Rectangle()->RebuildNow();
    if (!Object().ActiveInHierarchy()) return; // the rows are fitted as soon as the strip is shown
    FitGrounds();                              // else the new line would lie for a frame on the ground of the old one
    Start(FitRows());
}
// Only in the next frame the texts have their final widths.
Routine MiniChattingUIContainer::FitRows() {
    co_await NextFrame();
    // Heights come first: FitGrounds copies them and HideOlderThanFit adds them up.
    for (const Ref<ListItem_MiniChat>& row : RectTransform_MiniChat->GetComponentsInChildren<ListItem_MiniChat>())
        row->SetSize();
    FitGrounds();
    HideOlderThanFit();
    RectTransform_MiniChat->Rectangle()->RebuildNow();
}
void MiniChattingUIContainer::FitGrounds() const {
    const auto rows = RectTransform_MiniChat->GetComponentsInChildren<ListItem_MiniChat>();
    float widest = 0;
    for (const Ref<ListItem_MiniChat>& row : rows) widest = std::max(widest, row->WidthOfWords());
    for (const Ref<ListItem_MiniChat>& row : rows)
        row->Ground->Rectangle().SetMeasuredSize({widest, row->Object().Rectangle()->Height()});
}
// Hides lines that would be cut off at the upper edge.
void MiniChattingUIContainer::HideOlderThanFit() const {
    const Ref<SceneObject>& strip = RectTransform_MiniChat;
    const Margins& edges = strip->GetComponent<LineLayout>()->Padding();
    constexpr float Rounded = 1; // heights are no whole numbers
    float left = strip->Parent()->Rectangle()->Height() - edges.Top - edges.Bottom;
    const int newest = strip->ChildCount() - 1; // this one shows in any case
    // Goes from the newest row upwards; rows already hidden take no room. With 90 left and rows of
    // 24, the rest is 66, 42, 18 and -6, so the fourth row is hidden, and so are those above it,
    // as the rest only shrinks.
    for (int i = newest; i >= 0; --i) {
        const Ref<SceneObject> row = strip->Child(i);
        if (!row->ActiveSelf()) continue;
        left -= row->Rectangle()->Height();
        if (left < -Rounded && i != newest) row->SetActive(false);
    }
}

void MiniChattingUIContainer::ShowFight() const {
    constexpr float Usual = 0.7f, Clear = 0.2f;
    if (!Object().ActiveInHierarchy()) return;
    const auto rows = RectTransform_MiniChat->GetComponentsInChildren<ListItem_MiniChat>();
    // One row in front of a fight is enough to clear the grounds of all rows, so they change
    // together.
    const bool isFight = std::ranges::any_of(rows, [](const Ref<ListItem_MiniChat>& row) {
        return NamePlaces::IsFightAt(row->Ground->Rectangle().ScreenBox());
    });
    for (const Ref<ListItem_MiniChat>& row : rows) row->Ground->SetAlpha(isFight ? Clear : Usual);
}

static const int newestLinesShow = ChatLines::LineCame.Add([](int key, enum_ChatType) {
    const auto strip = OnScreen(&BaseScreenUI::MiniChattingUIContainer_);
    if (!strip) return;
    // AlphaProcess switches the strip off when it ends, and AddChat gives up on an inactive strip,
    // so this must come first.
    strip->Object().SetActive(true);
    strip->AddChat(key);
});
void MiniChattingUIContainer::AddChat(int key) {
    if (Game().bOperator[OperatorMode::WithoutNames]) return canvasGroup->SetAlpha(0);
    const UIManager& windows = *UIManager::instance;
    const std::shared_ptr<Data_Chat> line = windows.dic_ChatData.Get(key);
    // A key outside list_ChatID is not among the lines to show now; it leaves the rows and the
    // fade as they are.
    if (!line || !windows.list_ChatID.Contains(key) || !Object().ActiveInHierarchy()) return;
    // The old routine must end first, or two would set the alpha at once. The waiting time starts
    // anew with this line.
    Stop(fade);
    Start(fade, AlphaProcess());
    const Ref<SceneObject> row = RectTransform_MiniChat->Child(0);
    row->GetComponent<ListItem_MiniChat>()->Show(*line);
    row->SetAsLastSibling();
    Arrange();
}

void MiniChattingUIContainer::OnShowTypeChange() {
    const UIManager& windows = *UIManager::instance;
    const int rows = RectTransform_MiniChat->ChildCount(), lines = windows.list_ChatID.Count();
    for (int i = 0; i < rows; ++i) {
        const Ref<SceneObject> row = RectTransform_MiniChat->Child(i);
        const int place = rows - 1 - i; // the newest line is at the bottom
        // With five rows and three lines, child 4 gets place 0 and child 2 gets place 2, while
        // children 0 and 1 stay hidden and are the next that AddChat takes.
        row->SetActive(false);
        if (place < lines)
            row->GetComponent<ListItem_MiniChat>()->Show(*windows.dic_ChatData[windows.list_ChatID[place]]);
    }
    Arrange();
}

Routine MiniChattingUIContainer::AlphaProcess() {
    constexpr float Speed = 2; // the lines fade within half a second
    canvasGroup->SetAlpha(1);
    co_await Seconds(fWaitTime);
    float alpha = 1;
    while (alpha > 0) {
        // A frame of 0.1 seconds takes 0.2 off; the limit keeps the last step from going below
        // zero.
        alpha = std::max(alpha - Speed * Clock::FrameTime(), 0.f);
        canvasGroup->SetAlpha(alpha);
        co_await NextFrame();
    }
    Object().SetActive(false);
}

void MiniChattingUIContainer::Disabled() {
    Stop(fade);
    // The strip is therefore transparent when it is switched on again, until AddChat starts
    // AlphaProcess.
    if (canvasGroup) canvasGroup->SetAlpha(0);
}
