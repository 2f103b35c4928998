// The older dialog for parties: settings of the party, inviting a player by name, and questions whether to accept an
// invitation or a request. Questions close by themselves after some time.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InputField;
class Text;
enum class PartyUIState : int32_t;

class PartyUIContainer : public Component {
public:
    // name: whom the question is about, a player or a clan; unique: his character, or that clan.
    void Open(PartyUIState state, const std::string& name, uint32_t unique);
    void Close();
    void ClickConfirm();
    void ClickCancel();
    void ClickMemberCnt(int cnt);       // how many members the party can have
    void ClickShareMethod(int auto_);   // as CP_Party::iVar2
    Routine PartyJoinWait(float ftime); // closes the question after so many seconds

    Ref<Text> Text_Title;
    Ref<SceneObject> PartySettingCon, PartyInviteCon, PartyResponseCon;
    Ref<Text> Text_JoinMsg;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<Text> Text_Confirm, Text_Cancel;
    Ref<Image> Image_ResponsFill;            // the time that is left to answer
    List<Ref<SceneObject>> Checkmark_Member; // one for each possible size of the party, from two members on
    Ref<SceneObject> Checkmark_Normal, Checkmark_Auto;
    Ref<InputField> InputBg;

    PartyUIState UIState{};
    int memberCnt = 0, shareMethod_Auto = 0; // as the two functions above have them
    std::string strResponsName;              // name and unique, as Open was told them
    uint32_t returnUnique = 0;

    PartyUIContainer() : Component(Steps::None) {}

private:
    void ShowQuestion();
    // shows the question with that player's or clan's name, and starts its countdown
    void AskFor(const std::string& who);
    uint32_t AskingClan() const; // the clan that proposes an alliance; 0: this is another question
    RunningRoutine corRoutine;
};
