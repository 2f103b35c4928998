// The dialog for everything about parties: the leader's settings, inviting a player by name, and questions such as
// whether the player joins a party. A question that isn't answered within Limits::SecondsToAnswer is refused. Only a
// clan's proposal of an alliance isn't: it can still be answered in the clan's window.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/framework/DialogWindow.h"
#include "ui/hud/PartyQuestion.h"

class Image;
class InputField;
class Text;

class UICon_ConfirmWin_Party : public DialogWindow {
public:
    using UICon::Open;
    // `name` and `unique`: of the player whom the question is about, or of the clan that proposes an alliance.
    void Open(PartyUIState state, const std::string& name, uint32_t unique);
    void ClickConfirm();
    void ClickCancel();
    void EscapeClose() { ClickCancel(); }
    void ClickMemberCnt(int cnt);      // sets how many members the party may have; 2 is the least
    void ClickShareMethod(int method); // method: as CP_Party::iVar2

    Ref<Text> Text_Title;
    Ref<SceneObject> PartySettingCon, PartyInviteCon, PartyResponseCon; // only one of them is shown
    Ref<Text> Text_JoinMsg;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<Text> Text_Confirm, Text_Cancel;
    Ref<Image> Image_ResponsFill;
    List<Ref<SceneObject>> Checkmark_Member; // the ticks of the limits, beginning with 2 members
    Ref<SceneObject> Checkmark_Normal, Checkmark_Auto;
    Ref<InputField> InputBg; // the name of the player to invite
    PartyQuestion Question;  // with the settings that the player has chosen so far

private:
    void Show(const char* title, const Ref<SceneObject>& body, const char* confirm, const char* cancel);
    void Ask(const char* title, const char* question, const char* placeholder);
    void WaitForLeader(uint32_t leader);
    Routine PartyJoinWait(float ftime); // refuses the question when these seconds are over
    void ShowLimit();
    void ShowShare();
    RunningRoutine corRoutine;
};
