// The root of the older windows of the game, which exist beside those of UIManager. It exists as long as the player is
// in the world, and GameMain::PlayUIManager_ points to it.
//
// Each of its windows is a component with a layout of the same name. To add one, make an entry for it in PlayUI.layout,
// and describe its field in PlayUIManager.cpp. The actions of the window open and close it. AllUIOff closes it with the
// others, unless PartsThatStay names it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

struct Sprite;
class AttendUIContainer;
class BadgeManager;
class BaseScreenUI;
class BuJeogUIContainer;
class BuffListUIContainer;
class CashShopUIContainer;
class CanvasGroup;
class CastleTopUICon;
class CastleUIContainer;
class CastleWarpUIContainer;
class ChattingUIContainer;
class ConfirmManager;
class ConfirmManager2;
class ConfirmManager3;
class ConfirmManager_Request;
class ConfirmManager_Review;
class ConfirmManager_RewardItem;
class ConfirmManager_RewardItem2;
class ConfirmManager_StatResult;
class DungeonUIContainer;
class EightStoneUIContainer;
class EquipStatUIContainer;
class EventUIContainer;
class ExchangeUIContainer;
class FriendUIContainer;
class InvenUIContainer;
class ItemDetailUIContainer;
class ItemIconSimpleExplain;
class ItemMakeAcquireInfo;
class ItemMakeUIContainer;
class ItemUpgradeTry;
class ItemsUseContainer;
class KillingBookUIContainer;
class LeftTabUIContainer;
class MailUIContainer;
class MainUIContainer;
class MiniMapContainer;
class NPC;
class NameChangeUIContainer;
class NoticeAlarmManager;
class NpcShopUIContainer;
class NpcTalkUIContainer;
class Panel_BG_SaveMode;
class PartyDungeonConfirm;
class PartyUIContainer;
class QuestUIContainer;
class QuickSettingUIContainer;
class QuickViewUIContainer;
class RandomResultUIContainer;
class RankUIContainer;
class ReconnectUICon;
class RelicUIContainer;
class RestoreEventUIContainer;
class RestoreUIContainer;
class SettingUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;
class SkillShopUIContainer;
class SkillUIContainer;
class TutorialUIContainer;
class WorldMpaUIContainer;
enum class AtlasType : int32_t;
enum class CostType : int32_t;
enum class LevelLimitUI : int32_t;
enum class ServerControl : int32_t;

class PlayUIManager : public Component {
public:
    void LayWindowsInto(const Ref<SceneObject>& layer); // puts the windows above the rest of the screen
    // Hides the windows without closing them, as long as somebody wants it: `by` talks, or moves the camera.
    void VeilWindows(const Ref<SceneObject>& by, bool on);
    void UIInit(); // called when the player has come into the world
    void MapEntered();
    void AllUIOff();  // closes all windows
    void MenuClick(); // opens or closes the menu of the older windows
    void InnerMainOn();
    void InnerMainOff();
    // Replaces the newer minimap and quest list by the older minimap and panel, or changes back.
    void ClickOlderScreen();
    void ShowOlderScreen();     // shows the older or the newer parts, as far as no menu stands there
    void ShowWhatIsFoughtFor(); // the towers of a castle, or the nearest building
    void WorldMapOpen();
    void ClickMainUIOn(); // brings the screen back after an operator has hidden it
    void Logout();
    void Logout_ConfirmRecive(bool bConfirm);
    void GoCharSelect_ConfirmRecive(bool bConfirm);
    void HorseRide();
    void Zoom(); // changes between two distances of the camera

    // --- Opening a window (PlayUIManager_Windows.cpp). These functions first check whether the player may open it
    // Opens a window without such a check. A window that the layout doesn't have stays closed.
    template <typename Window, typename... Arguments>
    void Show(const Ref<Window>& window, const Arguments&... arguments) {
        if (BringOut(window)) window->Open(arguments...);
    }
    // The same for scripts: they give the name of the window's field here, and of one of its actions.
    void ShowWindow(std::string_view window, std::string_view action);
    Ref<Component> WindowNamed(std::string_view name); // null if the layout doesn't have the window
    bool IsAnyWindowOpen();                            // also true while the menu is open
    // The next tap anywhere runs this action of the owner, which closes a small window.
    void CloseWithNextTap(Component& owner, const char* action);
    // True, with a message, if the player is on the world server and it lacks the feature: the first one is asked
    // before a window opens, the second one before a button within a window does something.
    static bool WorldFuncNotAllowedUI(ServerControl control);
    static bool ServerControl_Under_Maintenance(ServerControl control) { return WorldFuncNotAllowedUI(control); }
    bool LevelLimitUICheck(LevelLimitUI limitUI); // false, with a message, if the player's level is too low
    bool TutorialQuestCheck();                    // false, with a message, if the player is still on the first island
    void ComingSoon();
    void ItemMakeClick();
    void EightStoneUIOpen();
    void SinSuUIOpen();
    void RelicUIOpen();
    void SinSuQuickUIOpen();
    void BuJeogUIOpen();
    void DangunClick();
    void QuickSettingClick();
    void InvenOpen();
    void Equip_StatOpen();
    void NpcShopClick(); // opens the shop of the nearest NPC who has one
    void NpcShopOpen(int npcIndex, uint32_t npcFUnique);
    void SkillOpen();
    void SkillShopOpen(int npcIndex);
    void BuffListOpen();
    void FriendUIOpen();
    void KillingBookOpen();
    void CastleOpen();
    void CastleWarpOpen(); // if the castles aren't known yet, the server is asked first
    void GetCastleInfoResult();
    void DungeonUIOpen();
    void ChatOpen();
    void QuestOpen(int type); // a QuestType
    void MunpaUIOpen();
    void DogamUIOpen(); // opens the newer item book
    void MailUIOpen();
    void ExchangeUIOpen() { ExchangeUIOpen(""); }
    void ExchangeUIOpen(const std::string& _Search);
    void RankUIOpen();
    void EventUIOpen();
    void SettingUIOpen();
    void AttendUIOpen();
    void GetCashShopInfo(int tab); // tab: an OlderShopTab; the shop opens when the server has answered
    void OpenCashShopUI(int tab);

    // --- Names of pictures (PlayUIManager_Lookups.cpp)
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    static std::string GetCostIconStr(CostType type);

    // --- Items (PlayUIManager_Items.cpp)
    void AllItemUpdate(); // refreshes the open windows that show items
    // Windows that show items register a function here, which refreshes them if they are open. The order of the calls
    // doesn't matter.
    using ShowItems = void (*)(const PlayUIManager& windows);
    static bool FollowsItems(ShowItems show);
    void SetStartNormalizedPosition(int IIDX); // the next time the bag opens, it shows the place where this item is
    float InvenStartNormalizedPosition = 1;    // 1 is the top of the bag, 0 its end

    // --- Notices (PlayUIManager_Notices.cpp)
    // These announce when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS); // scheduleTS: when, as server time
    void LevelScheduleProcess_Start();  // the next of these levels, when the player comes into the world
    void LevelScheduleProcess_Attain(); // the one after that which he has just reached
    void SetPush();                     // for developers: announces an event, though none begins
    void SinSuCollection(int cid);      // a collection of beasts is complete; announced once nothing covers the screen
    void SinSuCollectionCheck();
    void LevelUpProcess(int lv); // called when the player has reached that level
    void GoSurvey();             // asks him to take part in a survey, if there is one
    void Survey_ConfirmRecive(bool bConfirm);
    void SurveyClose_ConfirmRecive(bool bConfirm);

    // --- The windows, which AllUIOff closes. Those that the layout doesn't have are null
    Ref<EquipStatUIContainer> EquipStatUIContainer_;
    Ref<InvenUIContainer> InvenUIContainer_;
    Ref<ItemDetailUIContainer> ItemDetailUIContainer_;
    Ref<NpcShopUIContainer> NpcShopUIContainer_;
    Ref<ChattingUIContainer> ChattingUIContainer_;
    Ref<SkillUIContainer> SkillUIContainer_;
    Ref<SkillShopUIContainer> SkillShopUIContainer_;
    Ref<BuffListUIContainer> BuffListUIContainer_;
    Ref<EightStoneUIContainer> EightStoneUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<MailUIContainer> MailUIContainer_;
    Ref<ExchangeUIContainer> ExchangeUIContainer_;
    Ref<QuestUIContainer> QuestUIContainer_;
    Ref<FriendUIContainer> FriendUIContainer_;
    Ref<EventUIContainer> EventUIContainer_;
    Ref<CashShopUIContainer> CashShopUIContainer_;
    Ref<SettingUIContainer> SettingUIContainer_;
    Ref<KillingBookUIContainer> KillingBookUIContainer_;
    Ref<DungeonUIContainer> DungeonUIContainer_;
    Ref<ItemMakeUIContainer> ItemMakeUIContainer_;
    Ref<WorldMpaUIContainer> WorldMpaUIContainer_;
    Ref<RankUIContainer> RankUIContainer_;
    Ref<CastleUIContainer> CastleUIContainer_;
    Ref<CastleWarpUIContainer> CastleWarpUIContainer_;
    Ref<RestoreUIContainer> RestoreUIContainer_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<ItemMakeAcquireInfo> ItemMakeAcquireInfo_;
    Ref<AttendUIContainer> AttendUIContainer_;
    Ref<RestoreEventUIContainer> RestoreEventUIContainer_;
    Ref<QuickSettingUIContainer> QuickSettingUIContainer_;
    Ref<ItemsUseContainer> ItemsUseContainer_;
    Ref<BuJeogUIContainer> BuJeogUIContainer_;
    Ref<NameChangeUIContainer> NameChangeUIContainer_;

    // --- Dialogs, messages and parts of the screen, which stay when all windows are closed: see PartsThatStay
    Ref<ConfirmManager> ConfirmManager_;
    Ref<ConfirmManager2> ConfirmManager2_;
    Ref<ConfirmManager3> ConfirmManager3_;
    Ref<ConfirmManager_Request> ConfirmManager_Request_;
    Ref<ConfirmManager_Review> ConfirmManager_Review_;
    Ref<PartyDungeonConfirm> PartyDungeonConfirm_;
    Ref<ReconnectUICon> ReconnectUICon_;
    Ref<ConfirmManager_RewardItem> ConfirmManager_RewardItem_;
    Ref<ConfirmManager_RewardItem2> ConfirmManager_RewardItem2_;
    Ref<ConfirmManager_StatResult> ConfirmManager_StatResult_;
    Ref<RandomResultUIContainer> RandomResultUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<NoticeAlarmManager> NoticeAlarmManager_;
    Ref<ItemIconSimpleExplain> ItemIconSimpleExplain_;
    Ref<TutorialUIContainer> TutorialUIContainer_;
    Ref<MainUIContainer> MainUIContainer_;
    Ref<BadgeManager> BadgeManager_;
    Ref<LeftTabUIContainer> LeftTabUIContainer_;
    Ref<MiniMapContainer> MiniMapContainer_;
    Ref<QuickViewUIContainer> QuickViewUIContainer_;
    Ref<PartyUIContainer> PartyUIContainer_;
    Ref<ItemUpgradeTry> ItemUpgradeTry_;
    Ref<Panel_BG_SaveMode> Panel_BG_SaveMode_;   // things found while the battery is saved
    Ref<NpcTalkUIContainer> NpcTalkUIContainer_; // that of UIManager

    // --- Other parts; all of them may be null. Only developers see TestUIContainer
    Ref<SceneObject> TopRightUI_InnerMain, TestUIContainer, CelebrateEffCon, Button_MainUIOn, Image_OlderScreen;
    // Maps and features that the define table opens.
    bool bJinAgSanMapOpen = false, bKoreaStraitMapOpen = false, bCastleSystemOpen = false, bIzuharaMapOpen = false,
         hukuokaMapOpen = false;

    uint32_t uTempFUnique = 0; // the id of the NPC whose shop is open
    static Ref<NPC> NearestNpc(const std::function<bool(const NPC& npc)>& isMeant); // null if there is none in view

protected:
    void Started() override;
    void Step() override;

private:
    bool BringOut(const Ref<Component>& window); // shows the window; false if it is null
    List<Ref<Component>> Windows() const;        // all that PlayUIManager.cpp describes, but for the next ones
    List<Ref<Component>> PartsThatStay() const;
    // True if the player has left the first island and the feature can be used on this server.
    bool MayOpen(ServerControl control);
    void CloseTapWindows();
    struct TapWindow {
        Ref<Component> Owner;
        std::string Close;
        int OpenedIn; // the frame, since the tap that has opened it must not close it
    };
    List<TapWindow> tapWindows;
    void OpenCastleWarp();

    // --- The older look of the main screen (PlayUIManager_Screen.cpp)
    static constexpr const char* OlderScreenKey = "OlderScreen"; // the device keeps the player's choice under this name
    void ShowCave(const BaseScreenUI& screen);
    void ShowBuilding(CastleTopUICon& bar);
    void LayBar(CastleTopUICon& bar, bool inPlaceOfGates);

    // --- Notices
    void Notice(const char* titleKey, const std::string& content);
    List<int> list_SinSuCollectionConfirm; // complete collections that haven't been announced yet

    Ref<CanvasGroup> windowLayer;
    List<Ref<SceneObject>> veiledBy;
    Dictionary<std::string, std::shared_ptr<Sprite>> dicSprite; // pictures that were found; no two atlases share a name
    bool bCastleInfo = false; // the window of castles opens when the server has sent the castles
};
