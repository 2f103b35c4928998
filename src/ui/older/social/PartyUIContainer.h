// The older pop-up of parties: their settings, an invitation by name, and the answers to invitations and requests,
// which close by themselves after a while.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InputField;
class Text;
enum class PartyUIState : int32_t;

class PartyUIContainer : public Component {
public:
    void Open(PartyUIState state, const std::string& name, uint32_t unique);
    void Close();
    void ClickConfirm();
    void ClickCancel();
    void ClickMemberCnt(int cnt);
    void ClickShareMethod(int auto_);
    Routine PartyJoinWait(float ftime);

    Ref<Text> Text_Title;
    Ref<SceneObject> PartySettingCon, PartyInviteCon, PartyResponseCon;
    Ref<Text> Text_JoinMsg;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<Text> Text_Confirm, Text_Cancel;
    Ref<Image> Image_ResponsFill;            // the time that is left
    List<Ref<SceneObject>> Checkmark_Member; // from two members on
    Ref<SceneObject> Checkmark_Normal, Checkmark_Auto;
    Ref<InputField> InputBg;

    PartyUIState UIState{};
    int memberCnt = 0, shareMethod_Auto = 0;
    std::string strResponsName; // the other player, or the clan
    uint32_t returnUnique = 0;  // that clan

    PartyUIContainer() : Component(Steps::None) {}

private:
    void ShowQuestion();
    void AskFor(const std::string& who); // in that player's or clan's name, for a while
    RunningRoutine corRoutine;
};
