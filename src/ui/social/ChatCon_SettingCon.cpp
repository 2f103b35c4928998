/*
 * Runs the chat settings: a panel with two pages, one for the player's own filters and one for the
 * blacklist. The filters live in the chat window, and the page edits the slot
 * CurSeleted_SettingNum there directly. Edits take effect at once but are saved when the page
 * closes or a filter is deleted. The filters in use stand without gaps from slot 0, which the tabs
 * and the deletion rely on.
 */
#include "ui/social/ChatCon_SettingCon.h"

#include "engine/ui/Graphic.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/rules/ChatLimits.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"

COMPONENT(ChatCon_SettingCon, Component,
          FIELDS(Text_MainTab, Obj_MainTabSelected, _chatCon_Setting_Add_ChatType, _chatCon_Setting_BlackListCon),
          ACTIONS(ClickMainTap))
COMPONENT(ChatCon_Setting_Add_ChatType, UICon,
          FIELDS(Obj_Tab, Obj_TabSelected, Obj_TabAdd, Text_SettingName, _obj_CustumSetting, _inputField_TapName,
                 Lst_CheckMark),
          ACTIONS(ClickMainTap, ClickNameChange, ClickDelete, TickChanged))

static constexpr int Slots = Limits::ChatFilters;

// --- The panel

void ChatCon_SettingCon::Open(Tab tab) {
    Object().SetActive(true);
    ClickMainTap(tab);
}
void ChatCon_SettingCon::ClickMainTap(Tab tab) {
    PaintTabs(Text_MainTab, Obj_MainTabSelected, tab);
    // Closing the old page also saves the filters. CurMainTap is empty after Close, so the next
    // opening counts as a change of tab.
    if (tab != CurMainTap) CloseChildObj();
    CurMainTap = tab;
    if (tab == ChatFilter)
        _chatCon_Setting_Add_ChatType->OpenFirst();
    else
        _chatCon_Setting_BlackListCon->Open();
}
void ChatCon_SettingCon::Close() {
    CloseChildObj();
    Object().SetActive(false);
    CurMainTap.reset();
}
void ChatCon_SettingCon::CloseChildObj() {
    _chatCon_Setting_Add_ChatType->Close();
    _chatCon_Setting_BlackListCon->Close();
}

// --- The player's own filters

UICon_Chat& ChatCon_Setting_Add_ChatType::Chat() const {
    return *Object().GetComponentInParent<UICon_Chat>();
}
CustumChatSetting& ChatCon_Setting_Add_ChatType::Chosen() const {
    return Chat().Own(CurSeleted_SettingNum);
}
bool ChatCon_Setting_Add_ChatType::IsEmpty() const {
    for (int slot = 0; slot < Slots; ++slot)
        if (Chat().Own(slot)._bIsOn) return false;
    return true;
}

// Shows the first filter without creating one, whereas Open(Num) switches on the slot that it is
// given.
void ChatCon_Setting_Add_ChatType::OpenFirst() {
    UICon::Open();
    ShowKept(0);
}
void ChatCon_Setting_Add_ChatType::Open(int Num) {
    UICon::Open();
    ClickMainTap(Num);
}
void ChatCon_Setting_Add_ChatType::Close() {
    // CloseChildObj closes both pages, whichever is open, so a page that isn't shown must not
    // save.
    if (!Object().ActiveSelf()) return;
    Chat().SaveSetting();
    UICon::Close();
}

// ClickMainTap would switch on an unused slot. When no filter is left, the editor is hidden
// instead and just the tab for adding one remains.
void ChatCon_Setting_Add_ChatType::ShowKept(int Num) {
    if (!IsEmpty()) return ClickMainTap(Num);
    ShowPart(_obj_CustumSetting, false);
    SetMainTap();
}
void ChatCon_Setting_Add_ChatType::ClickMainTap(int Num) {
    ShowPart(_obj_CustumSetting, true);
    // Numbers out of range go to the nearest slot: -1 becomes 0. Choosing an unused slot is how a
    // filter is added, so it is switched on here.
    CurSeleted_SettingNum = std::clamp(Num, 0, Slots - 1);
    CustumChatSetting& chosen = Chosen();
    if (!chosen._bIsOn) {
        chosen._bIsOn = true;
        Chat().SetCustumSettingIcon();
    }
    _inputField_TapName->SetText(chosen._strName);
    ShowTicks();
    SetMainTap();
}

void ChatCon_Setting_Add_ChatType::ShowTicks() {
    // Tick and channel are matched by position alone, so Lst_CheckMark must follow the order of
    // FilteredChannels.
    for (int place = 0; const ChatLook* channel : FilteredChannels()) {
        Toggle& tick = *Lst_CheckMark[place++];
        // Set silently, so that showing a setting isn't taken for a press by the player.
        tick.SetSilently(Chosen().Shows(channel->Channel));
        // Without a clan or a party its tick can't be pressed. The filter keeps the setting for the next one.
        const auto* nobody = ChatLimits::WhyNobodyHears(channel->Channel);
        tick.SetInteractable(!nobody);
        tick.Mark->SetAlpha(nobody ? 0.35f : 1);
        if (nobody) tick.SetWhyDead(Words(nobody->Tick));
    }
}

// Filters in use show their names, and the tab after them adds a filter.
void ChatCon_Setting_Add_ChatType::SetMainTap() {
    // With filters in slots 0 and 1, both show their names. Slot 2 is still shown, as the tab for
    // adding, and sets isBehind, so slots from 3 on are hidden. The flag must therefore change
    // after the slot is shown.
    bool isBehind = false;
    for (int slot = 0; slot < Slots; ++slot) {
        const CustumChatSetting& filter = Chat().Own(slot);
        ShowPart(Obj_Tab[slot], !isBehind);
        ShowPart(Obj_TabAdd[slot], !filter._bIsOn);
        Text_SettingName[slot]->SetText(filter._bIsOn ? filter._strName : "");
        isBehind = isBehind || !filter._bIsOn;
    }
    PaintTabs(Text_SettingName, Obj_TabSelected, IsEmpty() ? -1 : CurSeleted_SettingNum);
}

void ChatCon_Setting_Add_ChatType::TickChanged(int place) {
    OnValueChange(FilteredChannels()[place]->Channel);
}
// Finds the tick from the channel, reads its new state and stores it in the chosen filter. The
// type must be one of the filtered channels, or there is no tick to read.
void ChatCon_Setting_Add_ChatType::OnValueChange(enum_ChatType type) {
    const List<const ChatLook*> channels = FilteredChannels();
    const auto place = std::ranges::find(channels, type, &ChatLook::Channel) - channels.begin();
    const bool isOn = Lst_CheckMark[place]->IsOn();
    Chosen().Dic_ChatType_Onoff.Set(type, isOn);
    UISoundManager::PlayTick(isOn);
}

// A forbidden name leaves the filter as it was. An empty one is replaced in the box by the present
// name.
void ChatCon_Setting_Add_ChatType::ClickNameChange() {
    const std::string name = _inputField_TapName->GetText();
    if (ToastIfForbidden(name, false, "UI.FORBIDDEN.WORD.NO.APPLY")) return;
    if (name.empty()) return _inputField_TapName->SetText(Chosen()._strName); // a filter needs a name
    Chosen()._strName = name;
    SetMainTap();
}

void ChatCon_Setting_Add_ChatType::ClickDelete() {
    UICon_Chat& chat = Chat();
    Chosen().Clear();
    // Moves the later filters down to close the gap. If slots 0 to 2 are in use and 1 is deleted,
    // 2 is copied to 1 and then cleared, so slot 1 stays chosen with the former third filter.
    for (int slot = CurSeleted_SettingNum; slot + 1 < Slots && chat.Own(slot + 1)._bIsOn; ++slot) {
        chat.Own(slot).CopySetting(&chat.Own(slot + 1));
        chat.Own(slot + 1).Clear();
    }
    // After the last filter in the row is deleted, its slot is empty and the one before it is
    // shown. Otherwise ShowKept would switch the empty slot on again.
    int shown = CurSeleted_SettingNum;
    while (shown > 0 && !chat.Own(shown)._bIsOn) --shown;
    ShowKept(shown);
    chat.SetCustumSettingIcon();
    chat.SaveSetting();
}
