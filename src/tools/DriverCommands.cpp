// What driver scripts can say beside the engine's own commands:
//
//     open UICon_Inven        opens the window of that kind; a number behind it is passed on
//     close UICon_Inven
//     older MailUIContainer   opens one of the older windows, by its class
//     warp 4                  goes to a place of the warp table
//     use 2001                uses something of that kind from the bag; what is worn comes off
//     touch 3001              presses the first one in view of that kind of the NPC table
//     notice 2                the server's notice of something new; see BadgeManager_New::BadgeSync
//     boss 45                 the bar of a boss that has so much of its life left, in per cent
//     enter daily 51 1        goes into a place that is entered for a while, without its window: number and floor
//     notutorial              no quest is led by the tutorial, which covers what other scripts press
//     developer               shows or hides the developers' panel; with the name of one of their tools, that one
//     checktables             logs what leads nowhere in the tables, and fails when there is anything
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "game/items/ItemLiveData_New.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tools/DeveloperTools.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/settings/BadgeManager_New.h"
#include "world/NPC.h"
#include "world/field/FieldObjectManage.h"

namespace {
std::string WithWindow(const List<std::string>& words, void (*act)(UIManager&, enum_UICon, int)) {
    std::optional<enum_UICon> kind = words.Empty() ? std::nullopt : EnumOfName<enum_UICon>(words[0]);
    if (!kind) return "there is no such window";
    if (!UIManager::instance) return "there is no window manager yet";
    act(*UIManager::instance, *kind, words.Count() > 1 ? ParseNumberOr(words[1], 0) : 0);
    return "";
}

// Where the first NPC of a kind is seen.
std::optional<Vector2> FindOnScreen(int npcIndex) {
    const Vector2 screen = Input::ScreenSize();
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (!npc || npc->Index() != npcIndex) continue;
        const Vector2 point = Camera::Main()->WorldToScreen(npc->centerPos->Position()).XY();
        if (Rect{0, 0, screen.X, screen.Y}.Contains(point)) return point;
    }
    return {};
}

const bool added = [] {
    Driver::AddCommand("open", [](const List<std::string>& words) {
        return WithWindow(words, [](UIManager& windows, enum_UICon kind, int index) { windows.UIOpen(kind, index); });
    });
    Driver::AddCommand("close", [](const List<std::string>& words) {
        return WithWindow(words, [](UIManager& windows, enum_UICon kind, int) { windows.UIClose(kind); });
    });
    Driver::AddCommand("older", [](const List<std::string>& words) -> std::string {
        if (words.Empty() || !GameMain::Instance || !Game().PlayUIManager_) return "there is no such window";
        Game().PlayUIManager_->AllUIOff(false);
        Game().PlayUIManager_->ShowWindow(words[0] + "_", words.Has(1) ? words[1] : "Open");
        return "";
    });
    Driver::AddCommand("warp", [](const List<std::string>& words) -> std::string {
        std::optional<int> place = words.Empty() ? std::nullopt : ParseNumber<int>(words[0]);
        if (!place || !GameMain::Instance || !Game().networkMain) return "there is no way there";
        Game().networkMain->UIWarp(*place);
        return "";
    });
    Driver::AddCommand("use", [](const List<std::string>& words) -> std::string {
        std::optional<int> kind = words.Empty() ? std::nullopt : ParseNumber<int>(words[0]);
        if (!kind || !GameMain::Instance || !UIManager::instance->BaseScreenUI_) return "there is nothing to use";
        for (const auto& [unique, item] : Game().inventoryItems_New)
            if (item->index == *kind) return UIManager::instance->BaseScreenUI_->EquipAndUse(unique), "";
        return "there is nothing of that kind in the bag";
    });
    Driver::AddCommand("touch", [](const List<std::string>& words) -> std::string {
        std::optional<int> kind = words.Empty() ? std::nullopt : ParseNumber<int>(words[0]);
        std::optional<Vector2> point = kind && GameMain::Instance ? FindOnScreen(*kind) : std::nullopt;
        if (!point) return "nobody of that kind is in view";
        Input::Tap(*point);
        return "";
    });
    Driver::AddCommand("notice", [](const List<std::string>& words) -> std::string {
        const auto badges = UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
        std::optional<int> type = words.Empty() ? std::nullopt : ParseNumber<int>(words[0]);
        if (!badges || !type) return "nobody can be told";
        badges->BadgeSync(*type, false);
        return "";
    });
    Driver::AddCommand("boss", [](const List<std::string>& words) -> std::string {
        if (!UIManager::instance || words.Empty()) return "there is no boss";
        UIManager::instance->Confirm_BossHPUICon("산적 두목 막쇠", ParseNumberOr(words[0], 0.f), 0);
        return "";
    });
    Driver::AddCommand("enter", [](const List<std::string>& words) -> std::string {
        static const std::map<std::string, void (*)(NetworkMain&, int, int)> ways = {
            {"dungeon", [](NetworkMain& server, int number, int floor) { server.DungeonStart(number, floor); }},
            {"daily", [](NetworkMain& server, int number, int floor) { server.Daily_Dungeon_Start(number, floor); }},
            {"party", [](NetworkMain& server, int number, int floor) { server.PartyDungeon_Setting(number, floor); }},
            {"tower", [](NetworkMain& server, int, int floor) { server.TowerEnter(floor, 0); }},
            {"raid", [](NetworkMain& server, int number, int floor) { server.BossRaid_Enter(number, floor); }},
            {"battle", [](NetworkMain& server, int castle, int) { server.SendCastleBattleMap(castle, 0, 0); }},
            {"castle", [](NetworkMain& server, int, int) { server.Request_Castle_Enter(); }},
            {"war", [](NetworkMain& server, int, int) { server.ClickEnter_WorldBangPa(); }},
            {"ticket", [](NetworkMain& server, int, int) { server.BossArea_Request_BuyTicket(); }},
            {"bosses", [](NetworkMain& server, int group, int) { server.BossArea_Request_Enter(group); }},
            {"clandungeon", [](NetworkMain& server, int dungeon, int) { server.MunpaDungeonEnter(dungeon); }},
            {"clanraid", [](NetworkMain& server, int raid, int floor) {
                 server.MunpaRaidEntry(raid, floor, ToInt(RaidProcess_Type::Join));
             }}};
        const auto way = words.Count() == 3 ? ways.find(words[0]) : ways.end();
        if (way == ways.end() || !GameMain::Instance || !Game().networkMain) return "there is no such way";
        way->second(*Game().networkMain, ParseNumberOr(words[1], 0), ParseNumberOr(words[2], 0));
        return "";
    });
    Driver::AddCommand("notutorial", [](const List<std::string>&) -> std::string {
        constexpr int LedByTutorial = 1;
        for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
            if (quest->iQuest_Tutorial == LedByTutorial) quest->iQuest_Tutorial = 0;
        return "";
    });
    Driver::AddCommand("developer", [](const List<std::string>& words) -> std::string {
        if (!words.Empty()) return DeveloperTools::Toggle(words[0]);
        if (!UIManager::instance || !Game().PlayUIManager_ || !Game().PlayUIManager_->TestUIContainer)
            return "there is no such panel yet";
        const Ref<SceneObject> panel = Game().PlayUIManager_->TestUIContainer;
        panel->SetActive(!panel->ActiveSelf());
        return "";
    });
    Driver::AddCommand("checktables", [](const List<std::string>&) -> std::string {
        if (!GameMain::Instance || !Game().SkillManage_) return "no character is in the game yet";
        const int findings = TextDataHolder::GetTextData_QuestInfo().CheckTextdata();
        return findings == 0 ? "" : fmt::format("{} entries of the tables lead nowhere; the log names them", findings);
    });
    return true;
}();
} // namespace
