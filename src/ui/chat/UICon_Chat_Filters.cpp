// The tabs of the chat window and their filters. The preferences hold the chosen filter and those that the player has
// made.
#include "ui/chat/UICon_Chat.h"

#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/ChatLimits.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/UnreadChat.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/social/ChatCon_SettingCon.h"

using Preset = enum_ChatSetting;
using Channel = enum_ChatType;

// Static, so that the filter can be asked for without a window. It is null until
// SetCurSetting_From_Prefabs first runs.
std::shared_ptr<ChatSetting> UICon_Chat::s_CurSetting;

namespace {
// These two entries belong together: the first holds the filter itself, the second the number of
// its tab. SetCurSetting_To_Prefabs writes both.
constexpr const char* FilterKey = "LastChatSetting";
constexpr const char* PresetKey = "LastChatSettingEnumName";

// Slots count from 0, the stored keys from 1: slot 0 is kept under "ChatTypeCheck_1". With another
// numbering the filters already stored would not be found.
std::string OwnKey(int slot) {
    return fmt::format("ChatTypeCheck_{}", slot + 1);
}
// The tabs of the player's own filters have numbers that follow each other.
Preset OwnPreset(int slot) {
    return static_cast<Preset>(ToInt(Preset::Custum1) + slot);
}
// The reverse of OwnPreset. For other tabs the result must lie outside 0 to Limits::ChatFilters -
// 1, since IsOwn tells them apart by that.
int SlotOf(Preset preset) {
    return ToInt(preset) - ToInt(Preset::Custum1);
}
bool IsOwn(Preset preset) {
    return SlotOf(preset) >= 0 && SlotOf(preset) < Limits::ChatFilters;
}

// The tab of a single channel; null for all others.
const ChatLook* FindTab(Preset preset) {
    // The number of the tab is read as that of a channel, so both enums must agree for every tab
    // that belongs to a single channel.
    const ChatLook* look = FindChatLook(static_cast<Channel>(preset));
    return look && look->Tab ? look : nullptr;
}
// For the tab of a party or a clan, if the player is in none.
const ChatLimits::NobodyHears* WhyNobodyHears(Preset preset) {
    const ChatLook* tab = FindTab(preset);
    return tab ? ChatLimits::WhyNobodyHears(tab->Channel) : nullptr;
}

// Gives null if the tab, the object with the words or its Text is missing; PaintIcon then leaves
// the words out.
Ref<Text> WordsOn(const Ref<SceneObject>& tab) {
    const Ref<SceneObject> words = tab ? tab->FindBelow("Text_SlotNum") : nullptr;
    return words ? words->GetComponent<Text>() : nullptr;
}
// The icon of the chosen tab is yellow. The tabs of the player's filters have a picture for that.
void PaintIcon(Preset preset, const Ref<Image>& icon, bool isChosen) {
    const enum_TextColor colour = isChosen && !IsOwn(preset) ? ChosenTab : enum_TextColor::White;
    icon->SetColor(TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(colour)));
    if (IsOwn(preset)) icon->Object().SetActive(isChosen);
    // The icon is a direct child of its tab, as SetButton finds it, so its parent is the tab.
    if (const Ref<Text> words = WordsOn(icon->Object().Parent()))
        PaintTab(words, isChosen, ChosenTab, enum_TextColor::White);
}
} // namespace

// --- Set-up

void UICon_Chat::InitTabs() {
    SetButton(Preset::All, "All");
    for (const ChatLook* look : TabbedChannels()) {
        const Preset preset = TabOfChannel(look->Channel);
        SetButton(preset, look->Tab->Button);
        const Ref<Image> icon = Dic_ChatSetting_Icon.Get(preset);
        // SetButton found no such tab or icon in this layout and has logged it; the other tabs are
        // still set up.
        if (!icon) continue;
        icon->SetSpriteName(look->Tab->Icon);
        WriteText(WordsOn(icon->Object().Parent()), NameOf(look->Channel));
    }
    for (int slot = 0; slot < Limits::ChatFilters; ++slot)
        SetButton(OwnPreset(slot), fmt::format("Custom{}", slot + 1));
}

void UICon_Chat::SetButton(Preset preset, const std::string& name) {
    const Ref<SceneObject> tab = SubTabCon ? SubTabCon->FindBelow(name) : nullptr;
    if (!tab) return Log::Error("채팅 아이콘:오브젝트 이름이나 부모설정 오류");
    Ref<Button> button = tab->GetComponent<Button>();
    if (!button) button = tab->AddComponent<Button>();
    // Emptied first, so that one press calls ClickChatType once even if the tab is set up again.
    button->OnClick.Clear();
    button->OnClick.Add([this, preset] { ClickChatType(preset); });
    const Ref<SceneObject> icon = tab->FindChild("Image");
    // A tab without an icon isn't entered in Dic_ChatSetting_Icon, and ClickChatType refuses every
    // tab that is missing there.
    if (!icon) return Log::Error("채팅 아이콘:오브젝트 이름이나 부모설정 오류");
    if (Dic_ChatSetting_Icon.Contains(preset))
        Log::Error("중복된 버튼 종류 시도");
    else
        Dic_ChatSetting_Icon.Set(preset, icon->GetComponent<Image>());
    // A badge is looked for at any depth, the icon above only among the direct children. A tab may
    // lack a badge; CheckBadge then logs it.
    if (const Ref<SceneObject> badge = tab->FindBelow("Badge_Parent_ChatType")) {
        if (Dic_ChatSetting_Badge.Contains(preset))
            Log::Error("중복된 뱃지 종류 시도");
        else
            Dic_ChatSetting_Badge.Set(preset, badge);
    }
}

void UICon_Chat::InitFilters() {
    Dic_ChatSetting.Clear();
    Dic_ChatSetting.Set(Preset::All, std::make_shared<ChatSetting>());
    for (const ChatLook* look : TabbedChannels()) {
        // A tab shows its own channel, a second one if Also is set, and the operators' notices:
        // two or three channels in all.
        List<Channel> shown{look->Channel};
        if (look->Tab->Also) shown.Add(*look->Tab->Also);
        shown.Add(Channel::Notice_ManageMent); // every filter shows notices of the operators
        Dic_ChatSetting.Set(TabOfChannel(look->Channel), std::make_shared<ChatSetting>(shown));
    }
    // The names are empty for now. LoadSetting fills these objects, but each slot must have one
    // before that, because Own reads the entry without a check.
    for (int slot = 0; slot < Limits::ChatFilters; ++slot)
        Dic_ChatSetting.Set(OwnPreset(slot), std::make_shared<CustumChatSetting>("", slot));
    SetCurSetting_From_Prefabs();
    Cur_ChatSetting = static_cast<Preset>(Preferences().GetInt(PresetKey, ToInt(Preset::All)));
    Log::Info("LastChatSetting_PlayerPrefabsKeyEnum : {} !!!!!!!!!!!!!!!!!!!!!!! ", EnumName(Cur_ChatSetting));
    // Has to come before SetCustumSettingIcon, which shows or hides each tab by the _bIsOn that is
    // read here.
    LoadSetting();
    SetCustumSettingIcon();
}

// --- The filter in use

const std::shared_ptr<ChatSetting>& UICon_Chat::S_CurSetting() {
    if (!s_CurSetting) SetCurSetting_From_Prefabs();
    return s_CurSetting;
}

void UICon_Chat::SetCurSetting_From_Prefabs() {
    const KeyValueStore& kept = Preferences();
    const bool isKept = kept.Has(FilterKey);
    // A stored text that gives no filter leads to a new one that shows everything. The preferences
    // are written below only if they held nothing, so such a text stays there until the next time
    // the filter is stored.
    s_CurSetting = isKept ? ChatSetting::FromJson(kept.GetText(FilterKey)) : nullptr;
    if (!s_CurSetting) s_CurSetting = std::make_shared<ChatSetting>(); // all channels are shown
    if (!isKept) SetCurSetting_To_Prefabs(Preset::All);
}

void UICon_Chat::SetCurSetting_To_Prefabs(Preset chatType) {
    KeyValueStore& kept = Preferences();
    // Uses s_CurSetting directly and not S_CurSetting(), so a filter must be set before this is
    // called.
    kept.SetText(FilterKey, s_CurSetting->ToJson());
    kept.SetInt(PresetKey, ToInt(chatType));
}

void UICon_Chat::ShowCurSetting() {
    std::string all;
    for (const auto& [type, isOn] : S_CurSetting()->Dic_ChatType_Onoff)
        all += fmt::format("{} {}\n", EnumName(type), ToText(isOn));
    Log::Info("{}", all);
}

// --- The player's own filters

CustumChatSetting& UICon_Chat::Own(int slot) const {
    // InitFilters must have run, and slot must lie between 0 and Limits::ChatFilters - 1. The cast
    // throws if the entry is of another type.
    return dynamic_cast<CustumChatSetting&>(*Dic_ChatSetting.Get(OwnPreset(slot)));
}

void UICon_Chat::LoadSetting() {
    for (int slot = 0; slot < Limits::ChatFilters; ++slot) {
        if (!Preferences().Has(OwnKey(slot))) { // on a new device all are in use, with their first names
            Own(slot).Clear();
            Own(slot)._bIsOn = true;
            continue;
        }
        std::shared_ptr<CustumChatSetting> kept = CustumChatSetting::FromJson(Preferences().GetText(OwnKey(slot)));
        // The stored text gave no filter: the slot gets a new one named after its number, "1" for
        // slot 0.
        if (!kept) kept = std::make_shared<CustumChatSetting>(std::to_string(slot + 1), slot);
        // The values are copied into the object that is already in Dic_ChatSetting, so whoever
        // shares that object sees them too.
        Own(slot).CopySetting(kept.get());
    }
}

void UICon_Chat::SaveSetting() {
    for (int slot = 0; slot < Limits::ChatFilters; ++slot) Preferences().SetText(OwnKey(slot), Own(slot).ToJson());
    SetCurSetting_To_Prefabs(Cur_ChatSetting); // the present filter may be one of them
}

void UICon_Chat::SetCustumSettingIcon() {
    for (int slot = 0; slot < Limits::ChatFilters; ++slot) {
        const Ref<Image> icon = Dic_ChatSetting_Icon.Get(OwnPreset(slot));
        if (!icon) continue;
        const bool isOn = Own(slot)._bIsOn;
        // This hides the whole tab. PaintIcon, in contrast, switches just the picture inside it,
        // which marks the chosen one.
        icon->Object().Parent()->SetActive(isOn);
        if (isOn) icon->SetSprite(UIManager::instance->GetSprite("PresetSelected", AtlasType::BundleUIAtlas));
    }
}

bool UICon_Chat::IsDeleted(Preset preset) const {
    // IsOwn comes first, because SlotOf gives no valid slot for the other tabs and Own must not be
    // called with one.
    return IsOwn(preset) && !Own(SlotOf(preset))._bIsOn;
}
// If only slot 0 is in use, the answer is 1. The result is a valid slot even if all are in use.
int UICon_Chat::GetLastOffIndex() const {
    for (int slot = 0; slot < Limits::ChatFilters; ++slot)
        if (!Own(slot)._bIsOn) return slot;
    return Limits::ChatFilters - 1;
}

// --- Choosing one

std::string UICon_Chat::TabName(Preset preset) const {
    if (IsOwn(preset)) return Own(SlotOf(preset))._strName;
    // For a tab whose number belongs to no named channel NameOf gives an empty text, and the
    // general name of the main tab is used.
    const std::string name = NameOf(static_cast<Channel>(preset));
    return name.empty() ? Words("UI.CHAT.MAIN.TAB.1") : name;
}

Preset UICon_Chat::StillThere(Preset tab) const {
    return IsDeleted(tab) ? Preset::All : tab;
}

void UICon_Chat::ClickChatType(Preset Type) {
    // Both refusals come before anything is changed, so the former tab, its filter and the list
    // remain.
    if (const auto* nobody = WhyNobodyHears(Type)) return ToastWords(nobody->Tab);
    if (!Dic_ChatSetting_Icon.Contains(Type)) return Log::Error("등록되지 않은 버튼 종류 시도");
    // All icons are painted, not just the new one, so that the former tab loses its mark.
    for (const auto& [preset, icon] : Dic_ChatSetting_Icon) PaintIcon(preset, icon, preset == Type);
    s_CurSetting = Dic_ChatSetting[Type];
    Cur_ChatSetting = Type;
    UIManager::instance->SetShowChatData(true);
    WriteText(Text_MainTab, TabName(Type));
    SetCurSetting_To_Prefabs(Type);

    // A filter that isn't in use has no lines worth showing: the settings open instead, at the
    // first free slot. ClickOption goes first, since it puts the settings in the place of the
    // lines.
    if (IsDeleted(Type) && ChatCon_SettingCon_) {
        ClickOption();
        ChatCon_SettingCon_->_chatCon_Setting_Add_ChatType->Open(GetLastOffIndex());
        return;
    }
    BackToLines();
    UnreadChat::Update_Chat_Off(s_CurSetting->Dic_ChatType_Onoff);
    SetChatList();
}

bool UICon_Chat::CheckBadge_New(const ChatSetting& filter) {
    // If the present filter hides whispers, one unread whisper marks each tab that shows them. A
    // channel that the present filter shows marks no tab, even if it has unread lines.
    for (const auto& [type, isOn] : filter.Dic_ChatType_Onoff)
        if (isOn && !S_CurSetting()->Shows(type) && UnreadChat::IsIn(type)) return true;
    return false;
}
void UICon_Chat::CheckBadge() {
    // A closed window needs no marks; Open calls this again.
    if (!Object().ActiveInHierarchy()) return;
    for (const auto& [preset, filter] : Dic_ChatSetting) {
        if (const Ref<SceneObject>* badge = Dic_ChatSetting_Badge.Find(preset))
            (*badge)->SetActive(CheckBadge_New(*filter));
        else
            Log::Error("채팅 뱃지를 보여줘야하는데 오브젝트가 없거나 등록이 안된 것 같습니다 : {}", EnumName(preset));
    }
}
