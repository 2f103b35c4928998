// Sets up a party, invites into it by name, and asks the player whom to let in or follow. A question that nobody
// answers in time is refused (Limits::SecondsToAnswer); only that of a clan waits on in the clan's window.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "ui/framework/DialogWindow.h"

class Image;
class InputField;
class RectTransform;
class Text;
enum class PartyUIState : int32_t;

class UICon_ConfirmWin_Party;

// Somebody who could be invited.
class ListItem_Invitable : public Component {
public:
    void Choose();

    Ref<Text> Text_Name, Text_From;
    std::string name;
    Ref<UICon_ConfirmWin_Party> window;

    ListItem_Invitable() : Component(Steps::None) {}
};

class UICon_ConfirmWin_Party : public DialogWindow {
public:
    using UICon::Open;
    // The name and the id are those of whom it is about: a player, or the clan that proposes an alliance.
    void Open(PartyUIState state, const std::string& name, uint32_t unique);
    void ClickConfirm();
    void ClickCancel();
    void EscapeClose() { ClickCancel(); }
    void ClickMemberCnt(int cnt);      // how many the party may have, from 2
    void ClickShareMethod(int method); // as shareMethod_Auto has it
    Routine PartyJoinWait(float ftime);

    Ref<RectTransform> Frame;
    Ref<Text> Text_Title;
    Ref<SceneObject> PartySettingCon, PartyInviteCon, PartyResponseCon; // one is shown
    Ref<Text> Text_JoinMsg;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<Text> Text_Confirm, Text_Cancel;
    Ref<Image> Image_ResponsFill;
    List<Ref<SceneObject>> Checkmark_Member; // from a limit of 2
    Ref<SceneObject> Checkmark_Normal, Checkmark_Auto;
    Ref<InputField> InputBg; // the name to invite
    Ref<SceneObject> Invitable, NobodyToInvite;
    PartyUIState UIState{};
    int memberCnt = 0, shareMethod_Auto = 0; // 1: items of the party are everybody's
    std::string strResponsName;
    uint32_t returnUnique = 0; // the id that came with it

private:
    void Show(const char* title, const Ref<SceneObject>& body, const char* confirm, const char* cancel);
    void Ask(const char* title, const char* question, const char* placeholder);
    void WaitForLeader();
    void ShowLimit();
    void ShowShare();
    void ShowInvitable();
    List<Ref<ListItem_Invitable>> rows;
    RunningRoutine corRoutine;
};
