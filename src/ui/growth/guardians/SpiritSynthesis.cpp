/*
 * Connects the general joining of pieces in SynthesisPages with the collections of guardians and
 * transforms. Through the overrides here the base class learns grades and counts, writes counts
 * back, shows the seats and sends the chosen pieces to the server. The answer comes in through
 * SynthesisNetworkResult, which notes the new pieces and shows them. The counts lie in ways.All,
 * which the list of SpiritInfo reads as well, so RefreshList has that list drawn again.
 */
#include "ui/growth/guardians/SpiritSynthesis.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/NewPieces.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritWindow.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/synthesis/ListItem_Synthesis.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"

COMPONENT(SpiritSynthesis, SynthesisPages,
          FIELDS(listItem_Synthesis, Image_Auto, Text_AwakenPoint, Control_SynthesisBouns),
          ACTIONS(AutoAddPageData, ClickSynthesisRate))
COMPONENT(SuhoSynthesisCon, SpiritSynthesis, FIELDS(), ACTIONS())
COMPONENT(TransformSynthesisCon, SpiritSynthesis, FIELDS(), ACTIONS())

SpiritWindow& SpiritSynthesis::Window() const {
    // The panel has to lie inside a SpiritWindow, as the result is a reference and can't stand for
    // "none".
    return *Object().GetComponentInParent<SpiritWindow>();
}

void SpiritSynthesis::Open() {
    UICon::Open();
    PageReset();
    Start(SetCool());
    UIManager::instance->Select_DogamItem(nullptr);
    ShowPart(Control_SynthesisBouns, Game().SynthesisDefine_Check(ways.Bonus));
    SynthesisFullstackUpdate(ways.Bonus);
}
void SpiritSynthesis::Close() {
    // SpiritWindow::AllOff calls this at each change of tab, also while the panel is hidden.
    // Leaving early keeps GiveBackAll to a panel that was open.
    if (!IsShown(Ref<SceneObject>(&Object()))) return;
    GiveBackAll();
    ShowPart(_AutoEquipBtnCool, false);
    ShowPart(Obj_SynthesisEffect, false);
    Object().SetActive(false);
}

// --- The copies

int SpiritSynthesis::GradeOf(int piece) const {
    const auto spirit = ways.All.Find(piece);
    // The -1 of an unknown piece lies below the grades that Joinable accepts.
    return spirit ? spirit->Grade : -1;
}
int SpiritSynthesis::HeldOf(int piece) const {
    const auto held = ways.All.Held(piece);
    return held ? held->Count : 0;
}
List<int> SpiritSynthesis::Joinable() const {
    constexpr int Best = 5; // the highest grade that is joined automatically
    List<int> pieces;
    // Grades 1 to 5 pass; 0, 6 and the -1 of an unknown index don't. Whether the player has a
    // spare copy isn't asked here.
    for (int index : ways.All.All())
        if (const int grade = GradeOf(index); grade >= 1 && grade <= Best && !ways.All.IsOwnLook(index))
            pieces.Add(index);
    return pieces;
}
void SpiritSynthesis::SetHeld(int piece, int count) {
    // Writes to the shared collection and not to a copy, so the rows show the new count once the
    // list is refreshed.
    ways.All.SetCount(piece, count);
}
void SpiritSynthesis::RefreshList() {
    Window().Info().UpdateList();
}

void SpiritSynthesis::PageReset_AfterSynthesis() {
    SynthesisPages::PageReset_AfterSynthesis();
    RefreshList(); // lists the new ones, too
}

void SpiritSynthesis::AddPageData(int index) {
    // Without a spare copy the call does nothing, so the copy that must stay with the player can't
    // be laid on a page this way.
    if (SpareOf(index) > 0) SynthesisPages::AddPageData(index);
}
void SpiritSynthesis::AutoAddPageData() {
    if (TellIfItRests(ways.Resting)) return;
    // The rest begins before the pages are filled, so a press that finds nothing to lay down
    // counts as well. FillPages gets the grade of the open tab in the list, which is AllGrades on
    // AllTab.
    BeginRest();
    FillPages(Window().Info().iClassList());
}

// --- Showing

void SpiritSynthesis::ShowSeat(int seat, int piece) {
    // A seat that the layout doesn't have is skipped. Piece 0 stands for an empty seat: its icon
    // is hidden and reset, and the method ends before CelebrateSeat.
    if (!listItem_Synthesis.Has(seat)) return;
    ListItem_Synthesis& place = *listItem_Synthesis[seat];
    place.Index = piece;
    SpiritIcon& icon = IconOf(place);
    icon.Object().SetActive(piece != 0);
    if (piece == 0) return icon.InitIcon();
    icon.SetIcon(piece);
    CelebrateSeat(icon.Object());
}
void SpiritSynthesis::CostShown(int64_t) {
    // Adds up full pages alone. With two full ones worth 10 and 20 points and a third that is half
    // filled, points is 30 and gets a plus sign; with no full page it is 0 and gets none. The
    // total that is passed in isn't used for this.
    int points = 0;
    for (const PageData& page : Pages)
        if (page.IsFull()) points += ways.All.AwakeningPoints(page.CheckPageGrade());
    WriteText(Text_AwakenPoint, (points > 0 ? "+" : "") + MoneyText(points, enum_CostType::Null));
    LightAuto(Image_Auto);
}
void SpiritSynthesis::ClickSynthesisRate() {
    UIManager::instance->ConfirmWin_SynthesisProb(ways.Kind);
}

// --- Joining

void SpiritSynthesis::Send(const List<int>& pieces) {
    // Guardians and transforms share this request, so ways.Request has to say which of them the
    // indexes mean.
    Game().networkMain->SinSu_Combine(pieces, ways.Request);
}

// --- Guardians

SuhoSynthesisCon::SuhoSynthesisCon()
    : SpiritSynthesis({.All = Spirits::Guardians(),
                       .Kind = enum_UICon::UICon_Suho,
                       .Bonus = RewardType::Suho,
                       .Request = SpiritKind::Guardian,
                       .Resting = "SuhoSynthesisCon.AutoAddPageData.344.60"}) {}
SpiritIcon& SuhoSynthesisCon::IconOf(const ListItem_Synthesis& place) const {
    // A seat has an icon for either kind, and this override picks the one that ShowSeat draws on.
    return *place.SuhoIcon;
}
void SuhoSynthesisCon::SynthesisNetworkResult(std::span<const int> Id) {
    // Take runs before ShowMade, and what it returns is entered as new piece by piece. ShowMade
    // gets the whole answer of the server instead.
    for (int index : Take(Id)) NewPieces::Reward_Suho(index);
    ShowMade(GachaType::SUHO, Id);
}

// --- Transforms

TransformSynthesisCon::TransformSynthesisCon()
    : SpiritSynthesis({.All = Spirits::Transforms(),
                       .Kind = enum_UICon::UICon_Transform,
                       .Bonus = RewardType::Transform,
                       .Request = SpiritKind::Transform,
                       .Resting = "TransformSynthesisCon.AutoAddPageData.367.60"}) {}
SpiritIcon& TransformSynthesisCon::IconOf(const ListItem_Synthesis& place) const {
    return *place.TransformIcon;
}
void TransformSynthesisCon::SynthesisNetworkResult(std::span<const int> Id) {
    // The same order as for guardians, but the result of Take is entered in one call.
    NewPieces::Add(enum_UICon::UICon_Transform, Take(Id));
    ShowMade(GachaType::TRANSFORM, Id);
}
