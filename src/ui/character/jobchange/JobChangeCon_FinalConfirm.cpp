/*
 * Shows what all stages will change and sends it as one request. Open gathers the stages and has
 * each fill its summary; then the player chooses a sex, presses the button and types a sentence,
 * which unlocks the last button. OnClickConfirm lets the same stages write their choices into the
 * packet. Open must therefore have run first, as it sets both the list of stages and the class
 * name used in the sentence.
 */
#include "ui/character/jobchange/JobChangeCon_FinalConfirm.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "requests/NetworkMain.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/JobChangeCon_Equip.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(JobChangeCon_FinalConfirm, JobChangeCon,
          FIELDS(Button_Change, Image_Job, Text_Job, Toggle_Male, Toggle_Female, Text_Missing, Text_NoWeapon,
                 confirmExchangeCost, scroll, Obj_Confirm, Text_ConfirmContent, Text_ConfirmPlaceHolder, ConfirmInput,
                 Button_Confirm),
          ACTIONS(OnClickPrevStage, OnClickJobChangeButton, OnInputFieldValueChange, OnClickCancle, OnClickConfirm))
OPTIONAL(JobChangeCon_FinalConfirm, Summary) // this stage only shows the summaries of the others

void JobChangeCon_FinalConfirm::Created() {
    const Ref<ToggleGroup> sexes = Object().AddComponent<ToggleGroup>();
    Toggle_Male->SetGroup(sexes);
    Toggle_Female->SetGroup(sexes);
    // Both toggles report here, so the hint and the button follow whichever of them changes.
    for (const Ref<Toggle>& sex : {Toggle_Male, Toggle_Female}) sex->OnChanged.Add([this](bool) { ShowMissing(); });
}

void JobChangeCon_FinalConfirm::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    // Neither sex is preset, so a choice from an earlier visit can't slip into a new request.
    Toggle_Male->Set(false);
    Toggle_Female->Set(false);
    ShowMissing();
}

void JobChangeCon_FinalConfirm::ShowMissing() {
    const bool isChosen = Toggle_Male->IsOn() || Toggle_Female->IsOn();
    SetLit(Button_Change, isChosen);
    ShowPart(Text_Missing, !isChosen);
}

void JobChangeCon_FinalConfirm::Open() {
    // Closes a question that may still be open from an earlier visit.
    OnClickCancle();
    owner->SetOffSubTab();
    targetJobStr = Game().GetJobString(ToInt(owner->TargetJob));
    Text_Job->SetText(targetJobStr);
    PlayerLists::ShowJob(Image_Job, owner->TargetJob);
    owner->FinalConfirmOpened(*exchangeCost, *confirmExchangeCost);
    jobChangeCons = owner->jobChangeCons;
    RectTransform& content = *scroll->Content;
    for (const Ref<JobChangeCon>& stage : jobChangeCons) {
        // The summary is moved at the first visit only. Later it is already below the content and
        // just has to be shown and filled again.
        if (stage->Summary && !stage->Summary->IsChildOf(content.Object()))
            stage->Summary->SetParent(&content.Object(), Keep::Local);
        ShowPart(stage->Summary, true);
        stage->OnFinalConfirm();
        // Only the equipment stage knows which weapons remain; the other stages leave the hint as
        // it is.
        if (const Ref<JobChangeCon_Equip> equipment = stage.As<JobChangeCon_Equip>())
            ShowPart(Text_NoWeapon, !equipment->LeavesWeapon());
    }
    Text_NoWeapon->SetText(ReplaceAll(Words("UI.JOBCHANGE.FINALCONFIRM.NOWEAPON"), "(JOB)", targetJobStr));
    ShowPart(&Object(), true);
    // Resets the height alone, so that the list starts at the top again and keeps its horizontal
    // place.
    content.SetAnchoredPosition({content.AnchoredPosition().X, 0});
    // Summaries have just been moved and filled, so the layout is renewed at once.
    content.RebuildNow();
}

void JobChangeCon_FinalConfirm::OnClickPrevStage() {
    owner->OnClickLastMaintab();
}

void JobChangeCon_FinalConfirm::OnClickJobChangeButton() {
    if (!Toggle_Male->IsOn() && !Toggle_Female->IsOn()) {
        constexpr float Top = 1;
        // The tween goes on after this method has returned, so it holds its own copy of the
        // reference.
        const Ref<ScrollView> view = scroll;
        Tween::Value(
            view->VerticalPosition(), Top, 0.5f, [view](float at) { view->SetVerticalPosition(at); }, view);
        return ToastWords("JobChangeCon_FinalConfirm.OnClickJobChangeButton.118.60");
    }
    const auto textOf = [this](const char* key) { return ReplaceAll(Words(key), "(JOB)", targetJobStr); };
    // The sentence serves as placeholder and as the text to compare with, so the player can read
    // in the field what he must type.
    confirmInputStr = textOf("UI.JOBCHANGE.FINALCONFIRM.INPUTPLACEHOLDER");
    Text_ConfirmContent->SetText(textOf("UI.JOBCHANGE.FINALCONFIRM.CONTENT"));
    Text_ConfirmPlaceHolder->SetText(confirmInputStr);
    // Locked until OnInputFieldValueChange finds the right sentence.
    Button_Confirm->SetInteractable(false);
    ConfirmInput->SetText("");
    OpenInStage(*Obj_Confirm->GetComponent<UICon>());
}
void JobChangeCon_FinalConfirm::OnInputFieldValueChange() {
    // The texts must be equal to the last character; a space at the end keeps the button locked.
    Button_Confirm->SetInteractable(ConfirmInput->GetText() == confirmInputStr);
}
void JobChangeCon_FinalConfirm::OnClickCancle() {
    Obj_Confirm->GetComponent<UICon>()->Close();
}

void JobChangeCon_FinalConfirm::OnClickConfirm() {
    constexpr int Change = 1;
    CP_CHANGE_JOB packet;
    packet._i32Type = Change;
    packet._i32ChangeJobCode = ToInt(owner->TargetJob);
    // Whatever isn't male is sent as female. That is right because the question opens only after
    // one of the toggles is on.
    packet._i32ChangeGender = ToInt(Toggle_Male->IsOn() ? PCSex::Man : PCSex::Woman);
    packet._i64UseItemUnique = owner->itemUnique;
    for (const Ref<JobChangeCon>& stage : jobChangeCons) stage->ModifyPacket(packet);
    // Only an answer closes the question. If the request ends in another way, it stays open, and
    // the player can try again.
    Requests::Ask(
        *this, [&] { Game().networkMain->SendJobChange(packet); },
        [this](RequestEnd how) {
            if (how == RequestEnd::Answered) OnClickCancle(); // closes the question
        });
}
