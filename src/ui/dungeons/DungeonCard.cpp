/*
 * Draws the card of one dungeon and passes its buttons on to the DungeonPanel above it in the
 * scene. A list first calls Clear and then switches on what the dungeon needs with Lock,
 * ShowDifficulty, ShowDays and ShowLine. Only then can LinesHeight measure the lines and FitCard
 * divide the card between lines and picture. The reason in whyLocked controls the clicks: while it
 * is set, the card doesn't open the details.
 */
#include "ui/dungeons/DungeonCard.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(DungeonCard, ListItem,
          FIELDS(Image_UIBg, Text_Title, Text_Lock, Text_About, _Text_Dow, _DifficultText, _TitleObject, _InfoObject,
                 _LinesObject, _LinesColumn, Image_Lock, Block, _Button_Difficult, _Eff_Difficult, _Obj_NoDrops,
                 Line_UseTime, Line_BasicTime, Line_ChargeTime, _EventDate, Text_UseTime0, Text_UseTime,
                 Text_BasicTime0, Text_BasicTime, Text_ChargeTime0, Text_ChargeTime, _EventDateText, Button_ChargeTime,
                 Button_Open, Button_Enter, WideFrom, WideLines, AboveWideLines, BesideWideLines),
          ACTIONS(ClickListItem, ClickCharge, ClickRewardList, ClickDifficultyChange, ClickOpen, ClickEnter))
COMPONENT(ListItem_SpecialDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_TransformSujibDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_BossDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_EventDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_CooperateDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_LawnesslessDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(AskingDungeonCard, DungeonCard, FIELDS(), ACTIONS(EnterDungeon))
OPTIONAL(AskingDungeonCard, EnterDungeon)
COMPONENT(ListItem_DPSDungeon, AskingDungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_WaveDungeon, AskingDungeonCard, FIELDS(), ACTIONS())
COMPONENT(ListItem_BossRaid, DungeonCard, FIELDS(), ACTIONS())

Ref<DungeonPanel> DungeonCard::Panel() const {
    // The panel is looked up at each click and not stored, so a card works only below a
    // DungeonPanel.
    return Object().GetComponentInParent<DungeonPanel>();
}
void DungeonCard::ClickListItem() {
    if (!whyLocked) Panel()->DungeonInfoOpen(SDID, _iDifficulty);
}
void DungeonCard::ClickEnter() {
    // The lock is tested here first, because ClickListItem ignores a locked card without a word.
    if (whyLocked) return GameScreen::Toast(*whyLocked);
    ClickListItem();
}
void AskingDungeonCard::EnterDungeon(bool confirm) {
    constexpr int FirstFloor = 1;
    // A yes starts the first floor at once, without the window of details; a no sends nothing.
    if (confirm) Game().networkMain->DungeonStart(SDID, FirstFloor);
}
void DungeonCard::ClickCharge() {
    Panel()->ChargeTime(this);
}
void DungeonCard::ClickRewardList() {
    Panel()->ClickRewardList(*this);
}
void DungeonCard::ClickDifficultyChange() {
    Panel()->ClickDifficultyChange(*this);
}

void DungeonCard::ClickOpen() {
    Panel()->ClickOpen(SDID);
}

// Takes back what an earlier filling has set, so that a card can be used for another dungeon.
// SDID, the title and the picture aren't touched, so the list has to set them itself.
void DungeonCard::Clear() {
    Charge = {};
    whyLocked.reset();
    for (const Ref<SceneObject>& cover : {Image_Lock, Block}) ShowPart(cover, false);
    for (const Ref<SceneObject>& part : {_TitleObject, _InfoObject}) ShowPart(part, true);
    for (const Line& line : {UpperLine(), MiddleLine(), LowerLine()}) {
        ShowPart(line.Row, false);
        // A list may have painted the value, and ShowLine doesn't set a colour, so the old one
        // would stay.
        line.Value->SetColor(Color::White);
    }
    for (const Ref<SceneObject>& part : {_EventDate, Button_Open}) ShowPart(part, false);
    ShowPart(Button_ChargeTime, false);
    ShowDays("");
    WriteText(Text_About, "");
    // Besides hiding the button, this sets _iDifficulty back to 0, which ClickListItem passes to
    // the panel.
    ShowDifficulty(0, false);
    SetLit(Button_Enter, true);
}
void DungeonCard::ShowDays(const std::string& days) {
    WriteText(_Text_Dow, days);
    ShowWithBox(_Text_Dow, !days.empty());
}
float DungeonCard::LinesHeight() const {
    const auto needed = [](const Ref<SceneObject>& column) {
        return column->GetComponent<LayoutGroup>()->Wish(Axis::Down).Preferred;
    };
    // The lines take what the column has left, so it doesn't count them itself.
    return needed(_LinesColumn) + needed(_InfoObject);
}
// The lines take the lower left corner, and the picture what they leave of the card: the part beside them if the card
// is wide, otherwise the part above them.
void DungeonCard::FitCard(float linesHeight) {
    const bool isWide = _RectOwn().Width() >= WideFrom;
    const RectTransform& room = *_LinesObject->Parent()->Rectangle();
    // A wide card ignores linesHeight, as its lines take the full height of the room.
    const Vector2 lines = isWide ? Vector2{WideLines, room.Height()} : Vector2{room.Width(), linesHeight};
    // The insets are what the lines leave free. In a room of 300 by 400 with linesHeight 120, Top
    // is 280 and Right 0, and the picture starts 120 above the bottom. On a wide card with a room
    // of 600 by 150 and WideLines 200, Top is 0 and Right 400, and the picture starts 200 from the
    // left.
    _LinesObject->Rectangle()->Stretch({.Top = room.Height() - lines.Y, .Right = room.Width() - lines.X});
    // Both covers get the same offset as the picture, so that they lie exactly over it.
    for (const Ref<SceneObject>& part : {Ref<SceneObject>(&Image_UIBg->Object()), Image_Lock, Block})
        part->Rectangle()->SetOffsetMin(isWide ? Vector2{lines.X, 0} : Vector2{0, lines.Y});
    if (isWide)
        _LinesColumn->Rectangle()->Stretch({.Top = AboveWideLines, .Right = BesideWideLines});
    else
        _LinesColumn->Rectangle()->Stretch();
    RectTransform& title = *_TitleObject->Rectangle(); // in the middle over the lines
    title.SetAnchoredPosition({room.OffsetMin().X + (lines.X - title.Width()) / 2, title.AnchoredPosition().Y});
    // The text is tested here, so the list must write it before it calls FitCard.
    ShowPart(Text_About, isWide && !Text_About->GetText().empty());
}
void DungeonCard::Lock(const std::string& why) {
    // From now on ClickEnter shows this text instead of opening the details. Only Clear removes
    // the lock.
    whyLocked = why;
    ShowPart(Image_Lock, true);
    ShowPart(Block, false); // one cover is dark enough
    WriteText(Text_Lock, why);
    // The button looks dark but still has a use: a click on it tells the player the reason.
    SetLit(Button_Enter, false);
}
void DungeonCard::ShowDifficulty(int difficulty, bool canChange) {
    // The number is stored even if the player can't change it, because ClickListItem opens the
    // details with it.
    _iDifficulty = difficulty;
    WriteText(_DifficultText, DifficultyText(difficulty));
    ShowPart(_DifficultText, canChange);
    ShowPart(_Button_Difficult, canChange);
    // Difficulty 0 shows the text and the button without the effect; a harder one, such as 2,
    // shows all three if it can be changed.
    ShowPart(_Eff_Difficult, canChange && difficulty != 0);
}
void DungeonCard::ShowLine(const Line& line, const std::string& caption, const std::string& value) {
    ShowPart(line.Row, true);
    line.Caption->SetText(caption);
    line.Value->SetText(value);
}
