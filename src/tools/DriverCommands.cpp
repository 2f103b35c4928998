// Commands for driver scripts, beside those of the engine. Commands that change or check the client itself are in
// DriverCommands_Client.cpp. Items and people are given by their names, or by their numbers in the tables.
//
//     open UICon_Inven        opens that window; a number after it goes to the window's Open function
//     close UICon_Inven       closes that window
//     older MailUIContainer   opens one of the older windows, by the name of its class
//     lesson 21               begins a lesson of the older screen, by the number of its first step
//     order 레벨 30            gives an operator's order, as if typed into the chat; see GmConsole
//     order 아이템 "무쇠 환도" 1  an order that names an item
//     warp 4                  warps to a place of the table WarpInfo
//     use "무쇠 환도"          uses such an item from the bag; if it is worn, takes it off
//     item "무쇠 환도" UICon_Inven  presses such an item in that window; without a window the first one on the screen
//     touch "촌장 박달수"      presses the first visible NPC of that name
//     meet "왕멧돼지" 5        waits until an NPC of that name is visible, at most 5 seconds (without a number 10)
//     notice 2                acts as if the server had reported something new; see BadgeNews
//     gather 견우 직녀        shows the room where a party gets ready for a dungeon, with these members
//     enter daily 51 1        enters a dungeon or the like without its window: the kind (dungeon, daily,
//                             party, tower, raid, battle, castle, war, ticket, bosses, clandungeon, clanraid), the
//                             number and the floor
//     hear archery 5          waits until a sound with this in its name begins, at most 5 seconds (without a number 10)
//     other comes 직녀        lets a second player join; see OtherPlayer_Commands.cpp
//     follow 900 403          plays the story up to the main quest 403; see play/Follower.cpp
//     away 900                nobody plays for so many seconds; see play/Follower.cpp
#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/Notices.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tools/DriverWords.h"
#include "tools/play/Surroundings.h"
#include "ui/chat/GmConsole.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "world/NPC.h"
#include "world/PC.h"

namespace {
using namespace DriverWords;

// --- Windows

std::string WithWindow(Arguments words, void (*act)(UIManager&, enum_UICon, int)) {
    const std::optional<enum_UICon> kind = EnumOfName<enum_UICon>(At(words, 0));
    if (!kind) return "there is no such window";
    if (!UIManager::instance) return "there is no window manager yet";
    act(*UIManager::instance, *kind, NumberAt(words, 1));
    return "";
}
std::string Open(Arguments words) {
    return WithWindow(words, [](UIManager& windows, enum_UICon kind, int index) { windows.UIOpen(kind, index); });
}
std::string Close(Arguments words) {
    return WithWindow(words, [](UIManager& windows, enum_UICon kind, int) { windows.UIClose(kind); });
}
std::string OpenOlder(Arguments words) {
    if (words.Empty() || !GameMain::Instance || !Game().PlayUIManager_) return "there is no such window";
    Game().PlayUIManager_->AllUIOff();
    Game().PlayUIManager_->ShowWindow(words[0] + "_", words.Has(1) ? words[1] : "Open");
    return "";
}

std::string BeginLesson(Arguments words) {
    const Ref<PlayUIManager> older = GameMain::Instance ? Game().PlayUIManager_ : nullptr;
    const Ref<TutorialUIContainer> lessons = older ? older->TutorialUIContainer_ : nullptr;
    if (!lessons || !lessons->IsActiveAndEnabled()) return "there are no lessons";
    lessons->TutorialProcess(enum_TutorialProcess{NumberAt(words, 0)});
    return "";
}

// --- What the player does

std::string Order(Arguments words) {
    if (!IsConnected()) return "there is nobody to order";
    List<std::string> order = words;
    if (words.Has(1) && words[0] == "아이템") {
        const int kind = Surroundings::ThingNamed(words[1]);
        if (kind == 0) return "there is no such thing";
        order[1] = fmt::format("{}", kind);
    }
    GmConsole::Run("/GM " + Join(order, " "));
    return "";
}

std::string Warp(Arguments words) {
    const std::optional<int> place = ParseNumber<int>(At(words, 0));
    if (!place || !IsConnected()) return "there is no way there";
    Game().networkMain->UIWarp(*place);
    return "";
}

std::string Use(Arguments words) {
    const int kind = words.Empty() ? 0 : Surroundings::ThingNamed(words[0]);
    if (kind == 0 || !GameMain::Instance || !UIManager::instance->BaseScreenUI_) return "there is nothing to use";
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != kind) continue;
        UIManager::instance->BaseScreenUI_->EquipAndUse(unique);
        return "";
    }
    return "there is nothing of that kind in the bag";
}

std::string TapUnless(std::string wrong, Vector2 point) {
    if (wrong.empty()) Input::Tap(point);
    return wrong;
}

// Finds a visible item below that object. Icon is the class of the cell that shows it.
template <typename Icon>
Ref<SceneObject> FindItem(const Ref<SceneObject>& below, int kind) {
    if (!below) return {};
    for (const Ref<Icon>& icon : below->GetComponentsInChildren<Icon>(false))
        if (icon->itemInfo && icon->itemInfo->iItem_Index == kind) return &icon->Object();
    return {};
}
std::string PressItem(Arguments words) {
    const int kind = words.Empty() ? 0 : Surroundings::ThingNamed(words[0]);
    if (kind == 0 || !UIManager::instance) return "there is nothing to press";
    const Ref<SceneObject> window = words.Has(1) ? SceneObject::Find(words[1]) : &UIManager::instance->Object();
    Ref<SceneObject> icon = FindItem<ItemIcon_New>(window, kind);
    // Older windows have another kind of cell; they are only searched if they are named.
    if (!icon && words.Has(1)) icon = FindItem<ItemIcon>(window, kind);
    if (!icon) return "nothing of that kind is in view";
    const auto corners = icon->Rectangle()->WorldCorners();
    const Vector2 point = ((corners[0] + corners[2]) / 2).XY();
    return TapUnless(Driver::WhyMissed(point, icon), point);
}

std::optional<Vector2> FindNamed(Arguments words) {
    if (words.Empty()) return {};
    const std::optional<int> number = ParseNumber<int>(words[0]);
    const List<std::string> names = Driver::ReadingsOf(words[0]);
    return Surroundings::FindInView(
        [&](NPC& npc) { return number ? npc.Index() == *number : names.Contains(npc.GetName()); });
}
std::string Touch(Arguments words) {
    const std::optional<Vector2> point = FindNamed(words);
    if (!point) return "nobody of that kind is in view";
    return TapUnless(Driver::WhatCoversField(*point), *point);
}
std::optional<std::string> Meet(Arguments words) {
    return Until(FindNamed(words).has_value(), NumberAt(words, 1, Patience), "nobody of that kind has come");
}

// --- Messages from the server

std::string Notice(Arguments words) {
    const std::optional<int> news = ParseNumber<int>(At(words, 0));
    if (!UIManager::instance || !news) return "nobody can be told";
    Notices::BadgeSync(BadgeNews{*news});
    return "";
}

std::string Gather(Arguments names) {
    if (!GameMain::Instance || !Game().networkProcess) return "there is nobody to gather";
    SP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = 1;
    for (int i = 0; i < names.Count() && party.sPartyDungeonMemberInfo.Has(i); ++i) {
        party.sPartyDungeonMemberInfo[i].dwCharunique = static_cast<uint32_t>(i + 1);
        party.sPartyDungeonMemberInfo[i].charName = names[i];
    }
    Game().networkProcess->ReceivePartyDungeonSetting(party);
    return "";
}

std::string Enter(Arguments words) {
    static const std::map<std::string, void (*)(NetworkMain&, int, int)> ways = {
        {"dungeon", [](NetworkMain& server, int number, int floor) { server.DungeonStart(number, floor); }},
        {"daily", [](NetworkMain& server, int number, int floor) { server.Daily_Dungeon_Start(number, floor); }},
        {"party", [](NetworkMain& server, int number, int floor) { server.PartyDungeon_Setting(number, floor); }},
        {"tower", [](NetworkMain& server, int, int floor) { server.TowerEnter(floor, TowerAction::Enter); }},
        {"raid", [](NetworkMain& server, int number, int floor) { server.BossRaid_Enter(number, floor); }},
        {"battle",
         [](NetworkMain& server, int castle, int) { server.SendCastleBattleMap(castle, BattleMove::Enter, 0); }},
        {"castle", [](NetworkMain& server, int, int) { server.Request_Castle_Enter(); }},
        {"war", [](NetworkMain& server, int, int) { server.ClickEnter_WorldBangPa(); }},
        {"ticket", [](NetworkMain& server, int, int) { server.BossArea_Request_BuyTicket(); }},
        {"bosses", [](NetworkMain& server, int group, int) { server.BossArea_Request_Enter(group); }},
        {"clandungeon", [](NetworkMain& server, int dungeon, int) { server.MunpaDungeonEnter(dungeon); }},
        {"clanraid", [](NetworkMain& server, int raid, int floor) {
             server.MunpaRaidEntry(raid, floor, ToInt(RaidProcess_Type::Join));
         }}};
    const auto way = words.Count() == 3 ? ways.find(words[0]) : ways.end();
    if (way == ways.end() || !IsConnected()) return "there is no such way";
    way->second(*Game().networkMain, NumberAt(words, 1), NumberAt(words, 2));
    return "";
}

std::optional<std::string> Hear(Arguments words) {
    static int token = 0;
    static std::string sounds; // the names of the sounds that have begun since the command started to wait
    if (token == 0) {
        sounds.clear();
        token = Audio::Played.Add([](const AudioClip& clip, float) { sounds += " " + clip.Name; });
    }
    const std::optional<std::string> result = Until(Contains(sounds, At(words, 0)), NumberAt(words, 1, Patience),
                                                    "it wasn't heard, but these were:" + sounds);
    if (!result) return std::nullopt;
    Audio::Played.Remove(token);
    token = 0;
    return result;
}

constexpr std::pair<const char*, std::string (*)(Arguments)> commands[] = {
    {"open", Open},   {"close", Close},   {"older", OpenOlder}, {"lesson", BeginLesson},
    {"order", Order}, {"warp", Warp},     {"use", Use},         {"item", PressItem},
    {"touch", Touch}, {"notice", Notice}, {"gather", Gather},   {"enter", Enter}};
const bool areKnown = [] {
    for (const auto& [name, run] : commands) Driver::AddCommand(name, run);
    Driver::AddCommand("meet", Meet);
    Driver::AddCommand("hear", Hear);
    return true;
}();
} // namespace
