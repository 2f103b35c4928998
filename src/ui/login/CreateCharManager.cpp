/*
 * Lets the player put together a new character, sends it to the server and acts on the answer. A
 * choice of class or sex is first written to SelectedJob or Gender; SetInfo then redraws icon,
 * texts and figure from these two fields. Open has to run before the player chooses, since it
 * gives the buttons their classes. While the new figure is loading, further choices are dropped.
 * CreateChar only sends the request: the panel stays as it is until CreateResult selects the new
 * character or shows a notice.
 */
#include "ui/login/CreateCharManager.h"

#include "engine/Device.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Skeleton.h"
#include "game/player/PlayData.h"
#include "game/rules/OpenClasses.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "protocol/BodyOfJob.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/LoginAnswers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/ButtonLook.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginJobs.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "ui/login/SelectServerManager.h"
#include "ui/login/Tavrin_login_title_Controler.h"

COMPONENT(CreateCharSelectChar, Component, FIELDS(images, Objects, _TextMesh_Job, _Text_Job_En), ACTIONS(ClickJob))
COMPONENT(CreateCharManager, CharacterPanel,
          FIELDS(SelectJobButton, Button_Gender_Man, Button_Gender_Woman, Image_Job, Text_Man, Text_Woman,
                 _TextMesh_Job, _Text_Job_En, _TextMesh_Explan, InputBg, _ExplanCon, _InkGraphic, _CreateButton),
          ACTIONS(SelectJob, SelectJob_Open, SelectGender, CreateChar, Back, Close))
OPTIONAL(CreateCharManager, SelectJob_Open)

namespace {
void TellMaker(const std::string& text) {
    LoginUIMnanger::instance->Notice(enum_BtnType::OneBtn, text, LoginUIMnanger::LogAnswer("CreateChar_ConfirmRecive"));
}
} // namespace

// Ends with the button shown as not chosen, so whoever wants it chosen has to call
// OnSelectButton(true) afterwards, as Open does.
void CreateCharSelectChar::Init(::SelectedJob myType) {
    job = myType;
    const LoginJob* look = LoginJob::Find(ToInt(myType));
    // A class without an entry of its own borrows icon and names from the swordsman. That entry
    // has to exist, since it is used below without another check.
    if (!look) look = LoginJob::Find(ToInt(::SelectedJob::SWORDMAN));
    for (const Ref<Image>& image : images) image->SetSpriteName(look->Texts.Icon);
    _TextMesh_Job->SetText(look->Name());
    _Text_Job_En->SetText(look->EnglishName());
    OnSelectButton(false);
}
void CreateCharSelectChar::ClickJob() {
    // The button only reports its class. The panel decides whether the choice stands and then
    // calls OnSelectButton on the buttons concerned, so the button has to lie somewhere below the
    // panel in the scene.
    Object().GetComponentInParent<CreateCharManager>()->SelectJob(ToInt(job));
}
void CreateCharSelectChar::OnSelectButton(bool bSelect) {
    // Positions in Objects: 0 is shown while another class is chosen, 1 while this one is. The
    // list in the scene must keep that order.
    enum { Other, Chosen };
    Objects[Other]->SetActive(!bSelect);
    Objects[Chosen]->SetActive(bSelect);
}

void CreateCharManager::Created() {
    // The button follows the name with every change. CreateChar still tests for an empty name
    // itself and doesn't rely on how the button looks.
    InputBg->OnChanged.Add([this](const std::string& name) { SetLit(_CreateButton, !name.empty()); });
}

void CreateCharManager::Open() {
    for (int i = 0; i < SelectJobButton.Count(); ++i) {
        // Button i stands for class i + 1, so button 0 has class 1 and button 3 has class 4.
        // SelectJob and SelectJob_Open count back with job - 1. A class that isn't open keeps its
        // place in the list and is only hidden, or the later buttons would get the wrong classes.
        auto job = static_cast<::SelectedJob>(i + 1);
        const bool isOffered = IsClassOpen(PCJob{ToInt(job)});
        SelectJobButton[i]->Object().SetActive(isOffered);
        if (isOffered) SelectJobButton[i]->Init(job);
    }
    InputBg->SetText("");
    SetLit(_CreateButton, false);
    // Set directly and not through SelectJob, which returns at once if this class is already the
    // current one, as it is when the panel opens for the first time. It must be set before
    // ShowGender, because SetInfo reads it.
    SelectedJob = ::SelectedJob::SWORDMAN;
    // Comes after the loop, since Init shows its button as not chosen.
    SelectJobButton[0]->OnSelectButton(true);
    ShowGender(PCSex::Woman); // also shows the character
    // The map's loading pictures will be those of the first episode.
    if (Game()._PlayData) Game()._PlayData->_CurrentEpisode = 1;
}

// Counts only the loading of the new character. If the view is busy with one from another slot,
// the choices here stay open.
bool CreateCharManager::_bSpineLoad() const {
    const LoginCharView& view = *LoginUIMnanger::instance->LoginCharView_;
    return view.iCur_CharNum == LoginCharView::NewCharacter && view.IsLoading();
}
void CreateCharManager::SelectJob(int job) {
    // The loading test has to stand here although SelectJob_Open repeats it. Otherwise the old
    // button would be switched off below, SelectJob_Open would return early, and no class would
    // look chosen.
    if (job == ToInt(SelectedJob) || _bSpineLoad()) return;
    PlayLoginSound("Sound_UI_CharacterSelect");
    PlayLoginSound("Sound_UI_CharacterSelect_Wind");
    // SelectedJob still holds the previous class here; SelectJob_Open overwrites it.
    SelectJobButton[ToInt(SelectedJob) - 1]->OnSelectButton(false);
    SelectJob_Open(job);
}
// Job counts from 1 and must have a button: job 3 lights SelectJobButton[2]. A button that was lit
// before stays lit, so a caller that changes the class has to switch it off first, as SelectJob
// does.
void CreateCharManager::SelectJob_Open(int job) {
    if (_bSpineLoad()) return;
    SelectJobButton[job - 1]->OnSelectButton(true);
    SelectedJob = static_cast<::SelectedJob>(job);
    SetInfo();
}

void CreateCharManager::SelectGender(PCSex gender) {
    // Only the player's own choice waits for the loading. Open calls ShowGender directly, so the
    // panel starts with a figure even if an earlier one is still loading.
    if (!_bSpineLoad()) ShowGender(gender);
}
void CreateCharManager::ShowGender(PCSex gender) {
    Gender = gender;
    PlayLoginSound("Sound_UI_Character_Btn");
    auto show = [](const Ref<Image>& button, const Ref<Text>& label, const char* sprite, bool on) {
        // The sprite's name ends in 1 for the chosen sex and in 0 for the other: for a man,
        // "Male_Unactivated_1" and "Female_unactivated_0". The button of the other sex is also
        // darkened to half, while both labels stay white.
        button->SetSpriteName(fmt::format("{}{}", sprite, on ? 1 : 0));
        float brightness = on ? 1 : 0.5f;
        button->SetColor({brightness, brightness, brightness, 1});
        label->SetColor(Color::White);
    };
    show(Button_Gender_Man, Text_Man, "Male_Unactivated_", gender == PCSex::Man);
    show(Button_Gender_Woman, Text_Woman, "Female_unactivated_", gender == PCSex::Woman);
    SetInfo();
}

void CreateCharManager::SetInfo() {
    const LoginJob* job = LoginJob::Find(ToInt(SelectedJob));
    SetCharBg(ToInt(SelectedJob));
    // Without an entry for the class, icon and names stay those of the class before, and the
    // description becomes empty. The figure is changed in either case.
    if (job) {
        Image_Job->SetSpriteName(job->Texts.Icon);
        _TextMesh_Job->SetText(job->Name());
        _Text_Job_En->SetText(job->EnglishName());
    }

    _ExplanCon->SetActive(false);
    _ExplanCon->SetActive(true);
    // The fade from the previous choice may still be waiting or running. Left alive, it would work
    // on the alpha of the new text together with the one started below.
    Tween::KillOf(_TextMesh_Explan);
    _TextMesh_Explan->SetText(job ? job->Description() : "");
    // The new description can need more or less room than the old one, so the layout is computed
    // after the text is set.
    _ExplanCon->Rectangle()->RebuildNow();
    // The text starts invisible, waits 0.5 seconds and fades in for 0.4, so it is fully readable
    // after 0.9 seconds.
    _TextMesh_Explan->SetColor({1, 1, 1, 0});
    Tween::Fade(_TextMesh_Explan, 1, 0.4f).With(Ease::Linear).After(0.5f);

    // Class and sex together give the figure. WhoEnters passes on the same number, so the
    // character that enters is the one shown here.
    _iSelectPcID = BodyOfJob(ToInt(SelectedJob), ToInt(Gender));
    Ref<LoginCharView> view = LoginUIMnanger::instance->LoginCharView_;
    view->Object().SetActive(true);
    view->SetCharacter(_iSelectPcID, LoginCharView::NewCharacter, LoginCharView::Pose::Comes);

    // The ink is optional. Whatever has to happen without it must stand above this line.
    if (!_InkGraphic) return;
    float length = _InkGraphic->SetAnimation(0, "idle", false);
    // Without this, a quick second choice would leave the earlier wait running, and that would cut
    // off the new "idle" too soon. With an "idle" of 1.5 seconds the change to "roop" comes after
    // 0.5 seconds.
    Stop(_SpineAnimChangeCo);
    Start(_SpineAnimChangeCo, SpineAnimChangeCo(_InkGraphic, length / 3, "roop"));
}

// Skeleton and name are taken by value because the routine goes on after the call that started it
// has returned.
Routine CreateCharManager::SpineAnimChangeCo(Ref<Skeleton> skeleton, float fTime, std::string strAnim) {
    co_await Seconds(fTime);
    skeleton->SetAnimation(0, strAnim, true);
    skeleton->TimeScale = 1;
}

// --- Making the character

void CreateCharManager::CreateChar() {
    // An empty or forbidden name is answered on the spot and never sent. The server can still
    // refuse a name that passes here, for example because it is taken.
    const std::string& name = InputBg->GetText();
    if (name.empty()) return TellMaker(Words("UI.CREATE.CHAR.ERROR.MSG.1"));
    if (GameMain::CheckProhibitWords(name, true)) return TellMaker(Words("UI.Mail.System.ForbiddenWord"));
    constexpr int Partisan = ToInt(PCPartisan_2914K::Neutrality); // it is chosen later, in a quest
    Game().networkMain->SendCharCreate(ToInt(SelectedJob), ToInt(Gender), Partisan, name);
}

// Why the character can't be made, for the player to read. He stays here and can try again.
static constexpr std::pair<int, const char*> whyNotMade[] = {
    {CreationAnswer::NameTaken, "UI.CREATE.CHAR.ERROR.MSG.3"},
    {CreationAnswer::NameUnfit, "UI.CREATE.CHAR.ERROR.MSG.4"},
    {CreationAnswer::NameForbidden, "UI.Mail.System.ForbiddenWord"},
    {CreationAnswer::NotHere, "UI.CREATE.CHAR.ERROR.MSG.5"},
    {CreationAnswer::ReservedAlready, "UI.CREATE.CHAR.ERROR.MSG.2"},
};
void CreateCharManager::CreateResult(int result, uint32_t charUnique) {
    const TextData_ErrorMsg& messages = TextDataHolder::GetTextData_ErrorMsg();
    // Refusals that need no more than a message are dealt with here, so the switch below holds
    // just the answers that also do something, and the default.
    for (const auto& [answer, text] : whyNotMade)
        if (answer == result) return TellMaker(messages.TextOfRefusal(result, text));
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    switch (result) {
    case CreationAnswer::Made:
        Game().bcharAblilty = true;
        // The new character is selected at once, without another choice by the player. This is the
        // only answer for which charUnique is used.
        Game().networkMain->SendSelectChar(charUnique);
        break;
    case CreationAnswer::Reserved:
        if (const auto& server = login.SelectServerManager_->SInfo) server->CharCnt = 1; // a reserved name counts
        SelectCharManager::Reload();
        // A "|" in the text marks a line break, so "a|b" becomes two lines. The answer to the
        // notice goes to Move_Rounge, which opens the page on a yes and otherwise does nothing.
        login.Notice(enum_BtnType::TwoBtn, ReplaceAll(Words("UI.CHARACTER.EARLYCREATE.TEXT"), "|", "\n"),
                     {this, &CreateCharManager::Move_Rounge}, Words("UI.CHARACTER.EARLYCREATE.TITLE"),
                     Words("UI.CHARACTER.EARLYCREATE.ROUNGELINK"),
                     GameMain::GetAutoTranslate("CreateCharManager.CreateResult.501.155"));
        break;
    case CreationAnswer::NoPlace: {
        // The player answers some time later, when the panel may already be closed. Back is then
        // left out, since it would switch the screens a second time.
        const auto back = WhateverAnswered([this] {
            if (Object().ActiveInHierarchy()) Back();
        });
        login.Notice(enum_BtnType::OneBtn, messages.TextOfRefusal(result, "UI.CREATE.CHAR.ERROR.MSG.8"), {this, back});
        break;
    }
    default: TellMaker(messages.TextOfRefusal(result));
    }
}
void CreateCharManager::Move_Rounge(bool bConfirm) {
    if (bConfirm) Device().OpenAddress(DEFINE_URL::cafe_url_main);
}

// Relies on SetInfo having run, because _iSelectPcID is computed there.
CharacterPanel::Entering CreateCharManager::WhoEnters() const {
    return {_iSelectPcID, LoginCharView::NewCharacter, ToInt(SelectedJob), Gender == PCSex::Woman, true};
}

// --- Opening and closing

void CreateCharManager::Back() {
    if (_MapLoad) return; // the character is on its way into the world
    // With one character or more, SelectServer of the login screen takes over. With none, the
    // panel hides itself before it hands over to GoBackServerSelect.
    if (Game()._iCahrCnt >= 1) {
        LoginUIMnanger::instance->SelectServer();
        return;
    }
    Object().SetActive(false);
    LoginUIMnanger::instance->SelectCharManager_->GoBackServerSelect();
}
void CreateCharManager::OnPointerClick(PointerData& pointer) {
    Log::Info("Clicked on: {}", pointer.Hit ? pointer.Hit->Name() : "");
}
void CreateCharManager::FadeInOut() {
    LoginUIMnanger::instance->CoverOff();
}
void CreateCharManager::Enabled() {
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    // The panel can be enabled while no login screen is registered; then there is no title to hide
    // and no view to change.
    if (!login) return;
    login->Tavrin_login_title->Object().SetActive(false);
    login->LoginCharView_->ShowBackground("");
}
void CreateCharManager::Disabled() {
    CharacterPanel::Disabled();
    // The panel can close before SpineAnimChangeCo has made its change, so the ink is put into its
    // repeating animation right here.
    if (_InkGraphic) _InkGraphic->SetAnimation(0, "roop", true);
}
