#include "ui/chat/UICon_UserCommunication.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/social/InteractUser.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_UserCommunication, Component,
          FIELDS(_obj_CommunicationUser, CloseButton, Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper,
                 Text_Block, Text_Report, Text_Alter),
          ACTIONS(Close, ClickFriend, ClickParty, ClickWhisper, ClickBlock, ClickReport, ClickAlert))

static void Toast(const char* key) {
    SimpleAlarmManager::Toast(GameMain::GetTranslationFile(key));
}

Ref<PartyTabUIContainer> UICon_UserCommunication::Party() const {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    return screen ? screen->PartyTabUIContainer_ : nullptr;
}
bool UICon_UserCommunication::IsInParty(uint32_t unique) const {
    return unique != 0 && Game().dicPartyMember.Contains(unique);
}

void UICon_UserCommunication::Open(int Type, uint32_t DataKey, const std::string& Name, bool b_SetPos) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (own && Name == own->userName) return Close();
    _CharName = Name;
    _ui32FieldUnique = Type == 0 ? DataKey : 0;
    _ui32CharUnique = Type == 0 ? 0 : DataKey;
    Object().SetActive(true);
    ShowPart(_obj_CommunicationUser, true);
    SetText();
    if (b_SetPos) SetPosition();

    // Over the whole screen, but right behind the body.
    SceneObject& cover = CloseButton->Object();
    cover.SetParent(&UIManager::instance->Object());
    CloseButton->SetAnchors({0, 0}, {1, 1});
    cover.SetLocalScale(Vector3::One);
    CloseButton->SetOffsetMin({});
    CloseButton->SetOffsetMax({});
    cover.SetParent(_obj_CommunicationUser->Parent());
    cover.SetSiblingIndex(_obj_CommunicationUser->SiblingIndex());
    cover.SetActive(true);
}

void UICon_UserCommunication::Close() {
    ShowPart(_obj_CommunicationUser, false);
    ShowPart(CloseButton, false);
}

void UICon_UserCommunication::SetText() {
    WriteText(Text_SeletedUser, _CharName);
    const Ref<PartyTabUIContainer> party = Party();
    const PartyState state = party ? party->PartyState_ : PartyState::None;
    const uint32_t member = _ui32FieldUnique != 0 ? Game().GetPartyCharUnique(_ui32FieldUnique) : _ui32CharUnique;
    int label = 1;
    if (state == PartyState::PartyMember)
        label = 7;
    else if (state == PartyState::PartyLeader)
        label = IsInParty(member) ? 2 : party->curMemberCnt < party->LimitMemberCnt ? 3 : 4;
    WriteText(Text_Party, GameMain::GetTranslationFile(fmt::format("SYSTEM.BASIC.COMMUNICATION.TYPE.{}", label)));
    if (label == 1 || label == 3) ShowPart(Text_Party, true);
    WriteText(Text_Friend, StrageClass_InteractUser_Friend(_CharName).GetButtonText());
    WriteText(Text_Block, StrageClass_InteractUser_Block(_CharName, _ui32FieldUnique).GetButtonText());
    WriteText(Text_Alter, SttrageClass_InteractUser_Alter(_CharName, _ui32FieldUnique).GetButtonText());
}

// The body stands on the point and stays on the screen.
void UICon_UserCommunication::SetPosition() {
    RectTransform& body = *_obj_CommunicationUser->Rectangle();
    body.RebuildNow();
    const Vector3 scale = _obj_CommunicationUser->LossyScale();
    const float width = body.Width() * scale.X, height = body.Height() * scale.Y;
    const Vector2 screen = Input::ScreenSize(), pressed = Input::MousePosition();
    const float y = std::max(std::min(pressed.Y, screen.Y - height), std::min(height, screen.Y - height));
    const float x = std::max(std::min(pressed.X, screen.X - width / 2), width / 2);
    Log::Info("{} / {}", x, y);
    _obj_CommunicationUser->SetPosition({x, y, 0});
}

// --- Buttons

void UICon_UserCommunication::ClickFriend() {
    StrageClass_InteractUser_Friend(_CharName).ClickButton();
    Close();
}

void UICon_UserCommunication::ClickParty() {
    constexpr int Invite = 2;
    const Ref<PartyTabUIContainer> party = Party();
    if (!party) return Close();
    if (party->PartyState_ == PartyState::PartyMember) return Toast("SYSTEM.COMMUNICATION.ERROR.MSG.3");
    if (party->PartyState_ == PartyState::PartyLeader) {
        const uint32_t member = _ui32FieldUnique != 0 ? Game().GetPartyCharUnique(_ui32FieldUnique) : _ui32CharUnique;
        if (IsInParty(member)) return Toast("SYSTEM.COMMUNICATION.ERROR.MSG.1");
        if (party->curMemberCnt < party->LimitMemberCnt)
            party->PartyJoinAsk(_CharName, Invite);
        else
            Toast("SYSTEM.COMMUNICATION.ERROR.MSG.2");
    } else {
        party->PartyJoinAsk(_CharName);
    }
    Close();
}

void UICon_UserCommunication::ClickWhisper() {
    Game().networkProcess->SendGetWhisperUnique(_CharName);
    Close();
}
void UICon_UserCommunication::ClickBlock() {
    StrageClass_InteractUser_Block(_CharName, _ui32FieldUnique).ClickButton();
    Close();
}
void UICon_UserCommunication::ClickReport() {
    Toast("UI.UICon.UserCommunication.Prearranged");
}
void UICon_UserCommunication::ClickAlert() {
    SttrageClass_InteractUser_Alter(_CharName, _ui32FieldUnique).ClickButton();
    Close();
}
