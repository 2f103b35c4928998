// The line that the player is writing: its channel, the receiver of a whisper, and the link beside the text.
#include "ui/chat/UICon_Chat.h"

#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/rules/ChatLimits.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Social.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/CheckBackSpaceOnEmpty.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Channel = enum_ChatType;

Channel UICon_Chat::DropDown_SendChatType_To_enum_ChatType(int position) {
    const List<const ChatLook*> channels = SendChannels();
    return channels.Has(position) ? channels[position]->Channel : Channel::Normal;
}
int UICon_Chat::enum_ChatType_To_DropDown_SendChatType(Channel type) {
    return std::max(SendChannels().IndexOf(FindChatLook(type)), 0);
}

void UICon_Chat::InitWriting() {
    List<std::string> names;
    for (const ChatLook* look : SendChannels())
        names.Add(TextColours::RichTextColor(GetChatColor(look->Channel), NameOf(look->Channel)));
    DropDown_ChatType->OnChanged.RemoveAdded();
    DropDown_ChatType->SetOptions(names);
    DropDown_ChatType->SetSilently(enum_ChatType_To_DropDown_SendChatType(Channel::Normal));
    DropDown_ChatType->OnChanged.Add(
        [this](int place) { ClickSendChatType(DropDown_SendChatType_To_enum_ChatType(place)); });

    InputField& field = *Chatting_InputField;
    hintColor = field.Placeholder->GetColor();
    if (const auto check = field.GetComponent<CheckBackSpaceOnEmpty>())
        check->Event_BackSpaceOnEmpty.Add([this](const Ref<InputField>&) { RemoveHrefEvent(); });
    // Only Enter sends the text. The editing also ends when the player presses something else, such as another channel.
    field.OnSubmit.Add([this](const std::string&) { isSubmitted = true; });
    field.OnEndEdit.Add([this](const std::string& text) {
        if (!isSubmitted) return;
        isSubmitted = false;
        OnEditEnd(text);
    });
    RectTransform& link = TextPic_HyperRink_Obj->Rectangle();
    link.SetAnchors({0, 0}, {0, 1});
    link.SetPivot({0, 0.5f});
    link.SetAnchoredPosition({});
    link.SetSizeOverAnchors({});
    ShowPart(TextPic_HyperRink_Obj, false);
    TextPic_HyperRink_Obj->OnLink.RemoveAdded();
    TextPic_HyperRink_Obj->OnLink.Add([this](const std::string&) { RemoveHrefEvent(); });
    SetInputBtn();
}

// --- The channel

void UICon_Chat::KeepChannel() {
    DropDown_ChatType->SetSilently(enum_ChatType_To_DropDown_SendChatType(CurChatType));
}

void UICon_Chat::ClickSendChatType(Channel type) {
    if (const char* refusal = ChatLimits::WhyNotWriteIn(type)) {
        KeepChannel();
        return ToastWords(refusal);
    }
    if (type == CurChatType) return;
    // What is half written stays for the new channel. But a whisper isn't for others, and as long as nobody is chosen
    // to whisper to, the field is for his name.
    if (CurChatType == Channel::Whisper || (type == Channel::Whisper && uWhisperCharUnique == 0))
        Chatting_InputField->SetText("");
    CurChatType = type;
    SetChatList();
    SetInputBtn();
}

// For a whisper the player first types the receiver's name into the same field.
void UICon_Chat::SetInputBtn() {
    const bool whispers = CurChatType == Channel::Whisper;
    if (!whispers) {
        if (MustWait()) return;
        uWhisperCharUnique = 0;
        strWhisperName.clear();
    }
    std::string hint = Words("SYSTEM.BASIC.INPUT.CHAT");
    if (whispers)
        hint = uWhisperCharUnique == 0
                   ? Words("SYSTEM.BASIC.INPUT.NAME")
                   : PlayerText(strWhisperName) + " :" + GameMain::GetAutoTranslate("UICon_Chat.SetInputBtn.1141.77");
    Chatting_InputField->Placeholder->SetText(hint);
}

void UICon_Chat::GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name) {
    if (CurChatType == Channel::Whisper) Chatting_InputField->SetText(""); // it was for somebody else, or is a name
    const bool isFound = result == SP_Chat_Whisper::Found;
    uWhisperCharUnique = isFound ? unique : 0;
    strWhisperName = isFound ? name : "";
    if (isFound)
        DropDown_ChatType->SetValue(enum_ChatType_To_DropDown_SendChatType(Channel::Whisper));
    else
        TellRefusal(result, result == SP_Chat_Whisper::NotHere ? "SYSTEM.ERROR.NOT.JOIN.USER" : nullptr);
    SetInputBtn();
}

// --- The link

void UICon_Chat::RegistHrf(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data) {
    Log::Info("{}{}", EnumName(chat_Hrf_Data->enum_HrfType_), chat_Hrf_Data->_Str_HrfRink);
    if (!Object().ActiveInHierarchy()) Open();
    if (!IsShown(ChatCon)) { // the settings are in the field's place
        BackToLines();
        SetChatList();
    }
    CurHrf = chat_Hrf_Data;
    OnOffHyperRinkObj(chat_Hrf_Data->ColoredScreenString());
    PocusOn(); // so that the player can add some words
    ToastWords("UI.CHAT.LINK_ADDED", true);
}

void UICon_Chat::RegistHrfCurPosTP() {
    const Ref<PC> own = OwnCharacter();
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!own || !map) return ToastWords("UI.MINIMAP.ERROR.MSG.1");
    const auto link = std::make_shared<Chat_Hrf_Data_PCWarp>(own->userName, own->curtilexy, map->Index);
    if (!link->CanBeShared()) return ToastWords("UI.MINIMAP.ERROR.MSG.1");
    RegistHrf(link);
}

void UICon_Chat::RemoveHrefEvent() {
    CurHrf = nullptr;
    OnOffHyperRinkObj("");
}

// The field becomes narrower, since the link is at its left.
void UICon_Chat::OnOffHyperRinkObj(const std::string& Msg) {
    constexpr float HyperLinkOffset = 10, Widest = 260;
    float room = 0;
    ShowPart(TextPic_HyperRink_Obj, !Msg.empty());
    if (!Msg.empty()) {
        TextPic_HyperRink_Obj->SetText(Msg);
        const float width = std::min(TextPic_HyperRink_Obj->PreferredWidth(), Widest);
        TextPic_HyperRink_Obj->Rectangle().SetWidth(width);
        room = width + HyperLinkOffset;
    }
    RectTransform& field = *Chatting_InputField->Object().Rectangle();
    field.SetOffsetMin({room, field.OffsetMin().Y});
}

// --- Enter

void UICon_Chat::PocusOn() {
    Chatting_InputField->FocusAtEnd();
    Object().SetAsLastSibling();
}

void UICon_Chat::OnEnter() {
    if (Pointer::Reaches(Chatting_InputField->Object())) PocusOn();
}

// A line with a link only goes out by the button.
void UICon_Chat::OnEditEnd(const std::string& msg) {
    if (!msg.empty() && !CurHrf) SendChat();
}
