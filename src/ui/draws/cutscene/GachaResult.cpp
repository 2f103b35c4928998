/*
 * Fills a board with copies of one box and opens them singly or in turn. A usual box goes from
 * Closed straight to Open; a special one waits as WaitsForScene while its cut scene plays, and
 * opens when the board is shown again. Enabled is where both ways meet: it lifts waiting lids,
 * checks whether all boxes are done and resumes opening all if that was under way.
 */
#include "ui/draws/cutscene/GachaResult.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Animator.h"
#include "game/texts/Words.h"

COMPONENT(GachaItem, Component, FIELDS(anim, imgItemGrade, txtItemName, btnOpen), ACTIONS(OpenBox))
COMPONENT(GachaResult, Component,
          FIELDS(objGachaItem, objContent, listItemLocations, listBGs, btnAllOpen, btnClose, btnReOpen,
                 togSkipAllCutScene),
          ACTIONS(OpenAllBox, ClickClose, ClickReOpen))

// --- A box

void GachaItem::Set(int grade, GachaResult& owner) {
    board = &owner;
    i32ItemGrade = std::min(grade, GachaResult::Best); // the others have no cut scene of their own
    // Name and colour use the grade as given: a grade of 7 is stored as 5 and plays the scene of
    // 5, but is labelled UnRanked in white.
    WriteText(txtItemName, FormatText(Words("UI.GACHA.CUTSCENE.GRADE"), GachaResult::GetGradeName(grade)));
    if (imgItemGrade) imgItemGrade->SetColor(GachaResult::GetGradeColor(grade));
    if (btnOpen) btnOpen->SetInteractable(true);
    Object().SetActive(true);
}

static void Play(const Ref<Animator>& animator, const char* state) {
    if (animator) animator->Play(state);
}

void GachaItem::OpenBox() {
    if (bIsOpened()) return;
    if (i32ItemGrade >= GachaResult::FirstSpecial) {
        // Set before the routine starts, so a second press or CoOpenAllBox already counts the box
        // as opened while its animation runs.
        lid = Lid::WaitsForScene;
        Start(Pick());
    } else {
        lid = Lid::Open;
        Play(anim, "GachaItemOpen_01");
        board->CheckAllBoxOpen();
    }
}
Routine GachaItem::Pick() {
    static constexpr const char* States[]{"GachaItemPick_01", "GachaItemPick_02", "GachaItemPick_03"};
    // Grade 4 gives 1, hence GachaItemPick_02 and BeforeScene[1]. The test in OpenBox and the
    // limit in Set keep the index within 0 to 2.
    const int special = i32ItemGrade - GachaResult::FirstSpecial;
    Play(anim, States[special]);
    co_await Seconds((anim ? anim->Current().Length() : 0) + board->arrFAllOpenSpeed.BeforeScene[special]);
    if (board->playGradeCutScene) board->playGradeCutScene(i32ItemGrade);
}
void GachaItem::ShowOpened() {
    if (!bIsOpened()) return;
    // The lid must be read before it becomes Open: a box that waited plays its opening once, and
    // on later appearances it only shows as already opened.
    Play(anim, bIsCheckedRank() ? "GachaItemOpen_01" : "GachaItemAleadyOpened_01");
    lid = Lid::Open;
}

// --- The board with the boxes

std::string GachaResult::GetGradeName(int grade) {
    static constexpr const char* Names[]{"D", "C", "B", "A", "S", "R"};
    return grade >= 0 && grade <= Best ? Names[grade] : "UnRanked";
}
Color GachaResult::GetGradeColor(int grade) {
    const Color Cyan{0, 1, 1};
    const Color colors[]{Color::White, Color::Green, Color::Blue, Color::Red, Color::Yellow, Cyan};
    return grade >= 0 && grade <= Best ? colors[grade] : Color::White;
}

// Grades 0 to 2 give 0, 3 gives 1, 4 gives 2, and 5 or more gives 3. Backgrounds, hints and the
// rows in ScenesOf are all ordered by this.
int GachaResult::LookOf(int grade) {
    return grade < FirstSpecial ? 0 : std::min(grade, Best) - FirstSpecial + 1;
}

void GachaResult::SetGachaResult(const List<int>& grades, const GachaPauses& speeds) {
    // For an empty list max_element returns the end, which must not be dereferenced.
    i32MaxGrade = grades.Empty() ? 0 : *std::max_element(grades.begin(), grades.end());
    for (int i = 0; i < listBGs.Count(); ++i) ShowPart(listBGs[i], i == LookOf(i32MaxGrade));
    for (const Ref<GachaItem>& box : listGachaItems)
        if (box) SceneObject::Destroy(Ref<SceneObject>(&box->Object()));
    listGachaItems.Clear();
    for (int i = 0; i < grades.Count(); ++i) {
        const Ref<SceneObject> copy = SceneObject::Copy(Ref<SceneObject>(&objGachaItem->Object()), objContent);
        const Ref<GachaItem> box = copy->GetComponent<GachaItem>();
        box->Set(grades[i], *this);
        if (listItemLocations.Has(i)) copy->SetPosition(listItemLocations[i]->Object().Position());
        listGachaItems.Add(box);
    }
    ShowPart(btnAllOpen, true);
    ShowPart(btnClose, false);
    ShowPart(btnReOpen, false);
    arrFAllOpenSpeed = speeds;
    bIsAllOpening = false;
}

// The boxes start their animation anew when the board appears, so their lids can open one frame later.
Routine GachaResult::LiftLids() {
    co_await NextFrame();
    for (const Ref<GachaItem>& box : listGachaItems) box->ShowOpened();
}
void GachaResult::Enabled() {
    Start(LiftLids());
    // OpenBox checks the board only for usual grades, so a special box that was the last one is
    // noticed here. WaitsForScene counts as opened, so this needn't wait for LiftLids.
    CheckAllBoxOpen();
    if (bIsAllOpening) OpenAllBox();
}
void GachaResult::CheckAllBoxOpen() {
    // Without boxes the loop below would find nothing closed and swap the buttons.
    if (listGachaItems.Empty()) return;
    for (const Ref<GachaItem>& box : listGachaItems)
        if (!box->bIsOpened()) return;
    ShowPart(btnAllOpen, false);
    ShowPart(btnClose, true);
    ShowPart(btnReOpen, true);
}

void GachaResult::OpenAllBox() {
    bIsAllOpening = true;
    ShowPart(btnAllOpen, false);
    for (const Ref<GachaItem>& box : listGachaItems)
        if (box->btnOpen) box->btnOpen->SetInteractable(false);
    Stop(coOpenAllBox);
    Start(coOpenAllBox, CoOpenAllBox());
}
// Opens first all boxes of usual grades, then the special ones from the lowest grade up. A special grade plays a cut
// scene; after it the board appears again and calls this anew for the rest.
Routine GachaResult::CoOpenAllBox() {
    // With grades 1, 3, 0, 4, 2, 5 the first pass (above = 3) opens 1, 0 and 2, and the next one
    // opens 3 and ends the routine. bIsAllOpening stays true then, so Enabled calls OpenAllBox
    // again for 4, and later for 5. A last call finds nothing closed and clears the flag.
    for (int above = FirstSpecial; above <= Best + 1; ++above)
        for (int i = 0; i < listGachaItems.Count(); ++i) {
            const Ref<GachaItem> box = listGachaItems[i];
            if (box->bIsOpened() || box->i32ItemGrade >= above) continue;
            box->OpenBox();
            if (box->i32ItemGrade >= FirstSpecial) co_return;
            co_await Seconds(arrFAllOpenSpeed.UntilNext);
        }
    bIsAllOpening = false;
}

void GachaResult::ClickClose() {
    if (closeBG) closeBG();
    Object().SetActive(false);
}
void GachaResult::ClickReOpen() {
    // Calls a copy, because StartCutScene assigns a new function to reOpen while this one is still
    // running.
    if (const auto again = reOpen) again();
}
