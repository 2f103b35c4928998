// The main menu. Whoever opens a window for the player does it here: windows that are blocked, locked or need a higher
// level are refused, and the server is asked for most others.
#include "ui/hud/screen/MainMenu.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/dungeons/UICon_BossArea.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIConBase_Tab.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/older/PlayUIManager.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

namespace {
// In the battery-save mode only the chat opens. Opening anything else closes all windows instead.
bool IsStoppedBySaveMode(int uicon) {
    return Game().SaveModeCheck && enum_UICon{uicon} != enum_UICon::UICon_Chat;
}
} // namespace

void MainMenu::Click_MainMenu() {
    const bool isOpen = IsShown(MenuCon);
    if (!isOpen && UIManager::instance->CheckUIActive(enum_UICon::UICon_Mugong_New))
        UIManager::instance->UIClose(enum_UICon::UICon_Mugong_New);
    const Ref<BasicCameraFollow>& camera = Game().basicCameraFollow;
    Game().SoundEffect(isOpen ? "Sound_UI_Close" : "Sound_UI_Menu",
                       camera ? camera->Object().Position() : Vector3::Zero, LoudAs::AllElse, SoundFrom::Window);
    MenuActive(!isOpen);
    UIManager::instance->UIExceptionsClose({enum_UICon::UICon_Boss_Hp});
}

void MainMenu::MenuActive(bool bOn) {
    if (Screen().KeyGuide) Screen().KeyGuide->OnMenuActive(bOn);
    if (bOn && MenuCon)
        UICon::ComeIntoView(*MenuCon);
    else
        ShowPart(MenuCon, false);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (!older) return;
    if (bOn && IsShown(older->TopRightUI_InnerMain)) older->InnerMainOff(); // it would lie over this menu
    older->ShowOlderScreen();
}

bool MainMenu::Refuses(enum_UICon kind) {
    const int uicon = ToInt(kind);
    const auto& levels = TextDataHolder::GetTextData_LevelLimitInfo();
    const auto& locks = Game()._PlayData->_UILock;
    if (StaysBehind(kind))
        UIManager::instance->WorldBlockedAlarm();
    else if (levels.UILevelLimitCheck(uicon))
        ToastLevelLimit(*levels.Dic_Resources.Find(uicon), kind);
    else if (IsStoppedBySaveMode(uicon))
        UIManager::instance->AllUIClose(false);
    else if (locks.Has(uicon) && locks[uicon])
        ToastWords("BaseScreenUI.UIOpen.1424.60");
    else
        return false;
    return true;
}

void MainMenu::UIOpenIndex(int index) {
    UIOpen(enum_UICon::UICon_Mail, index);
}
void MainMenu::UIOpen(int uicon, int page) {
    if (Refuses(enum_UICon{uicon})) return;
    asked = {uicon, page};
    if (enum_UICon{uicon} == enum_UICon::UICon_Inven)
        ReceiveUIOpen(uicon);
    else
        Game().networkMain->SendUI_Open(uicon);
}

void MainMenu::ReceiveUIOpen(int uicon) {
    UIManager& windows = *UIManager::instance;
    if (IsStoppedBySaveMode(uicon)) return windows.AllUIClose(false);
    auto kind = static_cast<enum_UICon>(uicon);
    if (kind == enum_UICon::UICon_Camp && !CampRulesCheck::PartisanCheck())
        return ToastWords("BaseScreenUI.ReceiveUIOpen.1457.64");
    if (kind == enum_UICon::UICon_WorldMap && Game().OpenSiegeInPlaceOfMap()) return;
    if (kind == enum_UICon::UICon_WorldMap && IsOnMap(enum_MapType::BossArea))
        kind = enum_UICon::UICon_BossArea_Develop;
    const Wish wanted = asked;
    asked = {};
    const int page = wanted.Window == uicon ? wanted.iOpenIndex : UsualPage;
    auto opened = [this, page](enum_UICon window) {
        UIOpen_CallBack(window);
        const Ref<UICon> open = Opened<UICon>(window);
        // The menu would lie over a small window. Behind a full one it waits until the player comes back.
        if (open && open->WinType != enum_WindowType::Full && IsShown(MenuCon)) MenuActive(false);
        if (open && page != UsualPage) ChooseMainTab(*open, page);
    };
    windows.UIOpen(kind, {&Screen(), opened});
}

// In boss areas the map opens with the group that the player is in.
static void ShowOwnBossGroup() {
    const auto window = UIManager::instance->Find<UICon_BossArea>(enum_UICon::UICon_BossArea_Develop);
    if (!window || !IsOnMap(enum_MapType::BossArea)) return;
    for (const auto& [group, start] : TextDataHolder::GetTextData_BossArea().m_dic_EachGroupStartPointData)
        if (start._i32MapIndex == Game().MyMapIndex) return window->_BossArea_BossMap->ClickMapGroup();
}

// Called after a window was asked for. If that press has closed the window instead, there is nothing to do.
void MainMenu::UIOpen_CallBack(enum_UICon uicon) {
    switch (uicon) {
    case enum_UICon::UICon_BossArea_Develop: return ShowOwnBossGroup();
    case enum_UICon::UICon_Chat:
        if (const auto chat = Opened<UICon_Chat>(uicon)) chat->PocusOn(); // the player can type into the chat at once
        return;
    case enum_UICon::UICon_Inven:
        if (const auto bag = Opened<UICon_Inven>(uicon))
            bag->SetRectTransform(enum_UICon_Item_DetailOpenType::Inventory);
        return;
    default: return;
    }
}

static Ref<SceneObject> TileOf(const MainMenu& menu, std::string_view entry) {
    return menu._MenuList_ParentCon ? menu._MenuList_ParentCon->FindBelow(entry) : nullptr;
}
// Whether a later quest of the story has to unlock this tile.
static bool WaitsForStory(const BaseScreenUI& screen, const Ref<SceneObject>& tile) {
    const int quest = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    return quest < screen.dic_UiObjs.Get(tile);
}

void MainMenu::SetSkillText() {
    if (!OwnCharacter()) return;
    WriteText(Menu_Skill, HeldSkills::Title());
    if (const Ref<SceneObject> corner = Screen().Object().FindBelow("Button_Skill"))
        WriteText(corner->GetComponentInChildren<Text>(true), HeldSkills::Title());
}
static const int skillTextBegins = OnFirstMap([](BaseScreenUI& screen) { screen.SetSkillText(); });

// --- What only the player's own server has

// The windows that the world server doesn't open, and their buttons in the menu.
static constexpr std::pair<enum_UICon, const char*> onlyAtHome[] = {{enum_UICon::UICon_Exchange, "Menu_Exchange"},
                                                                    {enum_UICon::UICon_Mail, "Menu_Mail"}};
bool MainMenu::StaysBehind(enum_UICon uicon) {
    return Game().IsWorldServer() &&
           std::ranges::any_of(onlyAtHome, [uicon](const auto& entry) { return entry.first == uicon; });
}
void MainMenu::WorldBlockSetting() {
    if (WorldDisableObjInfos.Empty())
        for (const auto& [kind, name] : onlyAtHome)
            if (const Ref<SceneObject> tile = TileOf(*this, name))
                WorldDisableObjInfos.Add({kind, tile->GetComponent<Button>(), nullptr});
    for (WorldDisableObjInfo& entry : WorldDisableObjInfos)
        if (const Ref<SceneObject> icon = entry.button ? entry.button->Object().FindBelow("Icon") : nullptr)
            entry.image = icon->GetComponent<Image>();
}
void MainMenu::OnWorldServerUIBlock(bool isWorldServer) {
    if (WorldDisableObjInfos.Empty()) WorldBlockSetting();
    for (const WorldDisableObjInfo& entry : WorldDisableObjInfos) {
        if (!entry.image) continue;
        if (isWorldServer)
            entry.image->SetColor(GreyEntrance);
        else if (!entry.button || !WaitsForStory(Screen(), &entry.button->Object()))
            entry.image->SetColor(Color::White);
    }
}
