/*
 * Builds the game state with its managers and records, and answers small questions over it. Values
 * of the own character aren't stored here: the getters ask OwnCharacter() each time and fall back
 * to 0 or false. The limits of enhancement come from the define table at each call, so they follow
 * it without a copy to refresh. Gems are found in two steps, from page and slot to a unique
 * number, and from that to the data.
 */
#include "game/GameMain.h"

#include "engine/Log.h"
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/CastleRecords.h"
#include "game/records/ClanRecords.h"
#include "game/records/EventRecords.h"
#include "game/records/GrowthRecords.h"
#include "game/records/Hunting.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/records/QuestRecords.h"
#include "game/records/Skills.h"
#include "game/records/SocialRecords.h"
#include "game/records/Sounds.h"
#include "protocol/Clans.h"
#include "protocol/Collections.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/Items.h"
#include "protocol/Quests.h"
#include "protocol/Shops.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/shops/TextData_CashShop.h"
#include "world/PC.h"
#include "world/field/DataInfoManage.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ModelManage.h"

Ref<GameMain> GameMain::Instance;

GameMain& Game() {
    return *GameMain::Instance;
}

GameMain::GameMain() {
    // Every volume starts at full strength.
    for (float& volume : fSettingsVolume) volume = 1;
    _PlayData = std::make_shared<PlayData>();
    _FieldObjectManage = std::make_shared<FieldObjectManage>();
    _DataInfoManage = std::make_shared<DataInfoManage>();
    _ModelManage = std::make_shared<ModelManage>();
    gameOption = std::make_shared<GameOption>();
    _ReserchData = std::make_shared<ReserchData>();
    _SinsungSaveData = std::make_shared<SinsungSaveData>();
    _curSeason = std::make_shared<SeasonInfo>();
    tutorialData = std::make_shared<TutorialData>();
    mainQuest = std::make_shared<QuestData_Main>();
    specialQuest = std::make_shared<QuestData_Main>();
    areaQuest1 = std::make_shared<QuestData>();
    areaQuest2 = std::make_shared<QuestData>();
    event_NewYearBingo = std::make_shared<EventData_3>();
    YutnoriEventData_ = std::make_shared<YutnoriEventData>();
}

GameMain::~GameMain() = default;

void GameMain::SetWorldTeam(int value) {
    Log::Info("Set WorldTeam : {}", value);
    worldTeam = value;
}

// One switch in the define table chooses between two fixed limits; the limits for the bag and the
// cash shop below are capped by this one.
int GameMain::MAX_REINFORCEMENT() const {
    const bool hasHighSteps = TextDataHolder::GetTextData_Define().HasHighSteps();
    return hasHighSteps ? Limits::EnhancementSteps : Limits::LowSteps;
}

static int EnchantMax(const char* key) {
    const int most = TextDataHolder::GetTextData_Define().Number(key, Limits::LowSteps);
    // The define can lower the limit but not lift it above what the game allows: if it said 15
    // while MAX_REINFORCEMENT() gave 10, the result would be 10.
    return std::min(most, Game().MAX_REINFORCEMENT());
}
int GameMain::itemEnchantMax() const {
    return EnchantMax("ItemEnchantMax");
}
int GameMain::cashEnchantMax() const {
    return EnchantMax("CashEnchantMax");
}

int GameMain::MAX_UPGRADE_PROTECTE_LIMIT() const {
    constexpr int WithoutHighSteps = 6;
    return TextDataHolder::GetTextData_Define().HasHighSteps() ? Limits::UnprotectedFrom : WithoutHighSteps;
}

int GameMain::Tendency() const {
    Ref<PC> pc = OwnCharacter();
    return pc ? pc->tendecy : 0;
}

int GameMain::munpa_Class() const {
    Ref<PC> pc = OwnCharacter();
    // A character without clan data gives 0 as well, so 0 alone doesn't tell which of the two is
    // absent.
    return pc && pc->munpaInfo ? pc->munpaInfo->iClass : 0;
}

bool GameMain::bPkMode() const {
    Ref<PC> pc = OwnCharacter();
    return pc && pc->IsPkOn;
}

bool GameMain::bLifeAction() const {
    Ref<PC> pc = OwnCharacter();
    return pc && pc->bLifeAction;
}

void GameMain::SetLifeAction(bool on) {
    // Without a character the value is dropped, not kept for the next one.
    if (Ref<PC> pc = OwnCharacter()) pc->bLifeAction = on;
}

int GameMain::MyOriginPcIndex() const {
    Ref<PC> pc = OwnCharacter();
    return pc ? pc->pcorignIndex : 0;
}

void GameMain::SetMyOriginPcIndex(int value) {
    if (Ref<PC> pc = OwnCharacter()) pc->pcorignIndex = value;
}

std::shared_ptr<GemData> GameMain::GetEquipGemData(int pageIdx, int slotIdx) {
    // Page and slot are both tested before the lookups with [], so a page or slot that isn't there
    // counts as empty.
    if (!GemPageUniques.Has(pageIdx) || !GemPageUniques[pageIdx].Has(slotIdx)) return nullptr;
    int64_t unique = GemPageUniques[pageIdx][slotIdx];
    // 0 marks an empty slot. It returns before the lookup, so that empty slots don't fill the log
    // with errors.
    if (unique == 0) return nullptr;
    std::shared_ptr<GemData> gem = dic_gemData.Get(unique);
    if (!gem) Log::Error("GemData에 없는 유니크: {}", unique);
    return gem;
}

// Unlike GetEquipGemData, this logs an error for each number that isn't found, 0 included. The
// caller still has to check for null.
std::shared_ptr<GemData> GameMain::GetGemData(int64_t unique) {
    std::shared_ptr<GemData> gem = dic_gemData.Get(unique);
    if (!gem) Log::Error("{}에 해당하는 경옥이 딕셔너리에 없습니다", unique);
    return gem;
}

// If the shop doesn't sell these goods, it opens on its usual page.
void GameMain::OpenCashShopFromContents(int cashID) {
    const bool bOpenCashShopFromContents =
        TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Contains(cashID);
    // Written before the window opens, so that it is in place however soon it is read. The 0 also
    // wipes the goods of an earlier call.
    iitemIndexOpenCashShopFromContents = bOpenCashShopFromContents ? cashID : 0;
    GameScreen::Open(enum_UICon::UICon_CashShop);
}
