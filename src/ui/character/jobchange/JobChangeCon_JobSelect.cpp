/*
 * Shows a card for each class the player could change to and reports the chosen one to the window.
 * The stage's Init fills jobList and gives each card its row of the class table; a place in
 * jobList is also the number of the card. A press goes from the card to the stage, which sets the
 * look of all cards together. Each card loads its two figures in routines run by the window, and
 * keeps them for the next Init with the same class.
 */
#include "ui/character/jobchange/JobChangeCon_JobSelect.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/looks/UISprites.h"
#include "ui/social/PlayerLists.h"

COMPONENT(JobChangeCon_JobSelect, JobChangeCon, FIELDS(ListItems_JobSelect), ACTIONS(OnNextStage))
OPTIONAL(JobChangeCon_JobSelect, exchangeCost, Summary) // this stage has no costs and no summary
COMPONENT(ListItem_JobChange_JobSelect, ListItem,
          FIELDS(Image_Bg, Image_Job, Image_Blur, MaleSpineCon, FemaleSpineCon, Button_NextStage, _Text_Job_En,
                 _TextMesh_Job, _TextMesh_Explan),
          ACTIONS(OnClick))

using enum PCJob;
using Positions = ListItem_JobChange_JobSelect::JobPositionData;
// The rows set only what differs from the defaults of JobPositionData, so Archer has the woman in
// front. The order here is also the order of the cards.
static constexpr Positions classes[]{
    {.job = SwordsMan, .englishName = "SYSTEM.BASIC.JOB.SWORD_EN", .maleFront = true},
    {.job = Archer, .englishName = "SYSTEM.BASIC.JOB.ARCHER_EN"},
    {.job = Magician, .englishName = "SYSTEM.BASIC.JOB.MAGICIAN_EN", .maleFront = true},
    {.job = Monk, .englishName = "SYSTEM.BASIC.JOB.MONK_EN", .maleFront = true},
    {.job = Doctor, .englishName = "SYSTEM.BASIC.JOB.DOCTOR_EN"},
    {.job = Fighter, .englishName = "SYSTEM.BASIC.JOB.FIGHTER_EN", .maleFront = true},
    {.job = Gunner, .englishName = "SYSTEM.BASIC.JOB.GUNNER_EN"}};
static_assert(std::size(classes) == ClassCount, "each class has a row");

void JobChangeCon_JobSelect::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    jobList.Clear();
    for (const Positions& each : classes)
        if (each.job != owner->MyJob) jobList.Add(each.job);
    // The first call takes the last place and the second the count: with seven classes, one of
    // them the player's, 5 and 6.
    UIManager::CheckAndCreateTab(ListItems_JobSelect, jobList.Count() - 1);
    UIManager::ActiveTab(ListItems_JobSelect, jobList.Count());
    ListItems_JobSelect[0]->Object().Parent()->Rectangle()->RebuildNow(); // the cards need their size first
    // The player's own class isn't in jobList, so IndexOf gives a negative place and its row is
    // skipped.
    for (const Positions& each : classes)
        if (const int place = jobList.IndexOf(each.job); place >= 0)
            ListItems_JobSelect[place]->Init(owner, this, each, place);
}
void JobChangeCon_JobSelect::Open() {
    owner->SetOffSubTab();
    Choose(Nothing);
}
void JobChangeCon_JobSelect::OnClick(int index) {
    Choose(index == selectIdx ? Nothing : index);
}
void JobChangeCon_JobSelect::Choose(int index) {
    using Look = ListItem_JobChange_JobSelect::Look;
    selectIdx = index;
    const Look others = index == Nothing ? Look::Usual : Look::Faded;
    // With Nothing, which is -1, no i matches, so all cards look Usual. With 2, card 2 is Picked
    // and the rest are Faded.
    for (int i = 0; i < jobList.Count(); ++i) ListItems_JobSelect[i]->SetState(i == index ? Look::Picked : others);
}
void JobChangeCon_JobSelect::OnNextStage() {
    if (selectIdx != Nothing) owner->OnJobSelect(jobList[selectIdx]);
}

// --- A card

static void Appear(const Ref<Skeleton>& figure, float seconds) {
    // Starts black and transparent, so the figure gains both light and opacity on its way to
    // white.
    figure->SetColor(Color::Black.WithAlpha(0));
    Tween::ColorTo(figure, Color::White, seconds);
}

void ListItem_JobChange_JobSelect::Init(const Ref<UICon_JobChange>& window, const Ref<JobChangeCon_JobSelect>& stage,
                                        const JobPositionData& positionData, int index) {
    owner = stage;
    selectIdx = index;
    ShowPicture(positionData.job);
    ShowPart(Button_NextStage, false);
    // Figures kept from an earlier Init only fade in again. The texts and the placing are skipped
    // too, as they depend on nothing but the class.
    if (HasFiguresOf(positionData.job)) {
        for (const Ref<Skeleton>& figure : {maleSpine, femaleSpine})
            if (figure) Appear(figure, 1);
        return;
    }
    PlaceFigures(positionData);
    ShowClass(positionData);
    LoadFigures(*window, positionData.job);
    lastJob = positionData.job;
}
void ListItem_JobChange_JobSelect::ShowPicture(PCJob job) {
    Image_Bg->SetSprite(UISprites::Background("BG_" + EnumName(job)));
}
// If the window was closed while the figures were loading, there are none, and they must be loaded again.
bool ListItem_JobChange_JobSelect::HasFiguresOf(PCJob job) const {
    // lastJob is empty before the first load, so a new card gives false. A running load counts as
    // having figures, or a second Init would start it again.
    return lastJob == job && (maleSpine || femaleSpine || loadingMale.IsRunning() || loadingFemale.IsRunning());
}
void ListItem_JobChange_JobSelect::PlaceFigures(const JobPositionData& stand) {
    if (stand.maleFront)
        MaleSpineCon->Object().SetAsLastSibling();
    else
        MaleSpineCon->Object().SetAsFirstSibling();
    const auto turn = [](SceneObject& place, bool flip) {
        Vector3 scale = place.LocalScale();
        // Sets the sign and keeps the size, whatever the sign was: -1.2 without a flip becomes
        // 1.2. Multiplying by -1 would turn the figure back on a reused card.
        scale.X = std::copysign(scale.X, flip ? -1.f : 1.f);
        place.SetLocalScale(scale);
    };
    turn(MaleSpineCon->Object(), stand.maleFlip);
    turn(FemaleSpineCon->Object(), stand.femaleFlip);
}

void ListItem_JobChange_JobSelect::ShowClass(const JobPositionData& shown) {
    PlayerLists::ShowJob(Image_Job, shown.job);
    _TextMesh_Job->SetText(Game().GetJobString(ToInt(shown.job)));
    _Text_Job_En->SetText(Words(shown.englishName));
    _TextMesh_Explan->SetText(Game().GetJobExplain(ToInt(shown.job)));
}

void ListItem_JobChange_JobSelect::LoadFigures(UICon_JobChange& window, PCJob job) {
    // Must come first: a load for the earlier class that ended later would put its figure into the
    // emptied place.
    window.Stop(loadingMale);
    window.Stop(loadingFemale);
    for (const Ref<RectTransform>& place : {MaleSpineCon, FemaleSpineCon})
        for (int i = 0; i < place->Object().ChildCount(); ++i) SceneObject::Destroy(place->Object().Child(i));
    std::string male, female; // the first model for each sex
    for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo) {
        if (row->PC_Job != job || row->PC_Grade != PCGrade_2914K::GRADE_TYPE_1dan) continue;
        std::string& name = row->PC_Sex == PCSex::Man ? male : female;
        if (name.empty()) name = row->strPC_Spine;
    }
    if (!male.empty()) window.Start(loadingMale, SpineInstantiate(male, &MaleSpineCon->Object(), true));
    if (!female.empty()) window.Start(loadingFemale, SpineInstantiate(female, &FemaleSpineCon->Object(), false));
}

// Name and parent are taken by value, since the routine can go on after LoadFigures has returned
// and its local strings are gone.
Routine ListItem_JobChange_JobSelect::SpineInstantiate(std::string spineName, Ref<SceneObject> parent, bool male) {
    co_await FigureLoads(spineName);
    const Ref<SceneObject> made = MakeFigure(spineName, parent);
    const Ref<Skeleton> figure = made ? made->GetComponentInChildren<Skeleton>(true) : nullptr;
    if (!figure) co_return;
    made->SetActive(true);
    figure->TakesTouches = false; // the card itself takes the presses
    Ref<Skeleton>& ofSex = male ? maleSpine : femaleSpine;
    ofSex = figure;
    Appear(figure, 0.5f);
    figure->SetAnimation(0, "idle", true);
}

void ListItem_JobChange_JobSelect::SetState(Look look) {
    const bool isPicked = look == Look::Picked, isFaded = look == Look::Faded;
    Tween::Fade(Image_Blur, isFaded ? 0.5f : 0, 0.3f);
    const std::string wanted = isPicked ? "start" : "idle";
    for (const Ref<Skeleton>& figure : {maleSpine, femaleSpine}) {
        // A figure can still be loading, or its class may have no model for that sex.
        if (!figure) continue;
        // An animation that already plays isn't restarted, so idle figures don't jump when another
        // card is pressed.
        if (figure->AnimationName() != wanted) {
            figure->SetAnimation(0, wanted, true);
            // Queued behind "start", so the figure returns to idle by itself.
            if (isPicked) figure->AddAnimation(0, "idle", true);
        }
        // A time scale of 0 freezes the figures of a faded card; 1 lets them go on.
        figure->TimeScale = isFaded ? 0 : 1;
    }
    ShowPart(Button_NextStage, isPicked);
}
void ListItem_JobChange_JobSelect::OnClick() {
    owner->OnClick(selectIdx);
}
