// The root of the older windows of the game.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class AttendUIContainer;
class BadgeManager;
class ChattingUIContainer;
class CashShopUIContainer;
class CastleUIContainer;
class CastleWarpUIContainer;
class ConfirmManager;
class ConfirmManager2;
class ConfirmManager3;
class ConfirmManager_RewardItem;
class DungeonUIContainer;
class EventUIContainer;
class ExchangeUIContainer;
class MailUIContainer;
class MainUIContainer;
class MiniChattingUIContainer;
class MiniMapContainer;
class NoticeAlarmManager;
class NpcTalkUIContainer;
class PartyDungeonConfirm;
class QuestUIContainer;
class RelicUIContainer;
class RestoreEventUIContainer;
class RestoreUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;
class WorldMpaUIContainer;
class _TextData_NPCInfo_New;
class _TextData_QuestInfo_New;
struct Sprite;
enum class AtlasType : int32_t;

class PlayUIManager : public Component {
public:
    // Tells when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS);
    void LevelScheduleProcess_Start();
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    uint64_t GetMapeUID(); // the tablet that is worn; 0 none

    // --- Talks with NPCs, their side quests and what they do (ui/npc/PlayUIManager_NpcTalk.cpp)
    void NpcTalkProcess(int npcID, uint32_t npcFUnique); // the player addresses somebody
    void FunctionNpcAction(const _TextData_NPCInfo_New& npcInfo, uint32_t npcFUnique);
    void FunctionNpcVoice(int npcID);
    void NormalNpcTalk(int npcIndex, uint32_t npcFUnique);
    void NormalNpcTalk_ConfirmRecive(int order);
    void QuestStartByItem(int qid); // an item can offer a quest
    void SubQuestRewardNpcTalk_ConfirmRecive(int order);
    void SubQuestOfferNpcTalk_ConfirmRecive(int order);
    void QuestAccept_ConfirmRecive(bool bConfirm);
    void Normal_ConfirmRecive(bool bConfirm);

    // --- Windows that NPCs open
    void NpcShopOpen(int npcIndex, uint32_t npcFUnique);
    void SkillShopOpen(int npcIndex);
    void WarehouseOpen(int) {}

    Ref<NpcTalkUIContainer> NpcTalkUIContainer_; // that of the newer windows
    Ref<MainUIContainer> MainUIContainer_;
    Ref<MailUIContainer> MailUIContainer_;
    Ref<MiniMapContainer> MiniMapContainer_;
    Ref<WorldMpaUIContainer> WorldMpaUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<BadgeManager> BadgeManager_;
    Ref<DungeonUIContainer> DungeonUIContainer_;
    Ref<QuestUIContainer> QuestUIContainer_;
    Ref<NoticeAlarmManager> NoticeAlarmManager_;
    Ref<ChattingUIContainer> ChattingUIContainer_;
    Ref<MiniChattingUIContainer> MiniChattingUIContainer_;
    Ref<CashShopUIContainer> CashShopUIContainer_;
    Ref<ConfirmManager> ConfirmManager_;
    Ref<ConfirmManager2> ConfirmManager2_;
    Ref<ConfirmManager3> ConfirmManager3_;
    Ref<ConfirmManager_RewardItem> ConfirmManager_RewardItem_;
    Ref<SceneObject> CelebrateEffCon;
    Ref<ExchangeUIContainer> ExchangeUIContainer_;
    Ref<CastleUIContainer> CastleUIContainer_;
    Ref<CastleWarpUIContainer> CastleWarpUIContainer_;
    bool bCastleSystemOpen = false; // castles are fought for
    Ref<RestoreUIContainer> RestoreUIContainer_;
    Ref<RestoreEventUIContainer> RestoreEventUIContainer_;
    Ref<EventUIContainer> EventUIContainer_;
    Ref<AttendUIContainer> AttendUIContainer_;
    Ref<PartyDungeonConfirm> PartyDungeonConfirm_;

    int SubQuestID = 0;          // whose talk is running
    uint32_t NpcFieldUnique = 0; // who takes it
    int iTempNpcID = 0;          // with whom the plain talk is
    uint32_t uTempFUnique = 0;

private:
    using QuestTalk = void (PlayUIManager::*)(int order);
    void StartQuestTalk(int order, int talk, QuestTalk then);
    bool GoOnTalking(int order, const List<int>& talks, QuestTalk then);
    void TakeQuest(const _TextData_QuestInfo_New& quest, uint32_t npcFUnique);
    void OfferQuest(const _TextData_QuestInfo_New& quest);
    void Toast(const char* key, const char* source);
};
