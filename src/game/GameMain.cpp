#include "game/GameMain.h"

#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/records/Clans.h"
#include "game/records/Events.h"
#include "game/records/Growth.h"
#include "game/records/Hunting.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "game/records/Social.h"
#include "game/records/Sounds.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Clans.h"
#include "protocol/Collections.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/Items.h"
#include "protocol/Quests.h"
#include "protocol/World.h"

Ref<GameMain> GameMain::Instance;

GameMain& Game() {
    return *GameMain::Instance;
}

GameMain::GameMain() {
    for (float& volume : fSettingsVolume) volume = 1;
    _PlayData = std::make_shared<PlayData>();
    networkProcess = std::make_shared<NetworkProcess>();
    gameOption = std::make_shared<GameOption>();
    _ReserchData = std::make_shared<ReserchData>();
    T_pCInfo = std::make_shared<PC_Info_New>();
    shortAutoInfo = std::make_shared<ShortAutoInfo>();
    buffAutoInfo = std::make_shared<BuffAutoInfo>();
    _SinsungSaveData = std::make_shared<SinsungSaveData>();
    _curSeason = std::make_shared<SeasonInfo>();
    tutorialData = std::make_shared<TutorialData>();
    mainQuest = std::make_shared<QuestData_Main>();
    specialQuest = std::make_shared<QuestData_Main>();
    areaQuest1 = std::make_shared<QuestData>();
    areaQuest2 = std::make_shared<QuestData>();
    event_NewYearBingo = std::make_shared<EventData_3>();
    accesTimeEventData = std::make_shared<EventData_1>();
    premiumSeasonPassEventData = std::make_shared<EventData_1>();
    YutnoriEventData_ = std::make_shared<YutnoriEventData>();
}

GameMain::~GameMain() = default;
