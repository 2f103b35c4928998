// Requests that the first hour of play doesn't need. Each gets the answer that its client waits for: a list without
// entries, or a refusal that shows as a message.
#include "protocol/AllRecords.h"
#include "protocol/ProtocolNames.h"
#include "server/GameServer.h"
#include "server/Session.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
template <typename Record>
void Empty(Session& session) {
    session.Send(Record());
}

template <auto Result>
struct FieldOf;
template <typename Record, typename Number, Number Record::*Result>
struct FieldOf<Result> {
    using Owner = Record;
    using Type = Number;
};
template <auto Result>
void Refusal(Session& session) {
    typename FieldOf<Result>::Owner answer;
    answer.*Result = static_cast<typename FieldOf<Result>::Type>(ENUM_ALL_ERROR_FAILED);
    session.Send(answer);
}

// Every dungeon is as good as new today.
void DungeonInfo(Session& session) {
    constexpr uint32_t Hour = 3600;
    SP_Dungeon_Info answer;
    int place = 0;
    for (int dungeon : {1, 2, 3, 5, 6, 15, 17, 21, 22, 31, 41, 101})
        answer.stDungeonTimeInfo[place++] = {dungeon, Hour, dungeon == 1 ? Hour / 3 : 0};
    answer._i32DPSDungeonRemainCount = 3;
    answer._i32WaveDungeonRemainCount = 3;
    answer._i32WaveDungeonRewardProgress = 0x002; // two waves of the first difficulty
    session.Send(answer);
}

using Answers = std::map<uint16_t, void (*)(Session&)>;
const Answers lists = {
    {PROTOCOL::CM_EVENT_LIST, Empty<SP_EventList>},
    {PROTOCOL::CM_DOGAM_LIST, Empty<SP_Dogam_List>},
    {PROTOCOL::CM_DUNGEON_INFO, DungeonInfo},
    {PROTOCOL::CM_CASTLE_INFO, Empty<SP_CastleInfo>},
    {PROTOCOL::CM_CASTLE_CHALLENGE_LIST, Empty<SP_CastleChallengeInfo>},
    {PROTOCOL::CM_CASTLE_MANAGE_INFO, Empty<SP_CastleUpgradeInfo>},
    {PROTOCOL::CM_CASTLE_MERCENARY_LIST, Empty<SP_MercenaryList>},
    {PROTOCOL::CM_CASTLE_MERCENARY_RECRUIT_LIST, Empty<SP_MercenaryRecruitList>},
    {PROTOCOL::CM_CASTLE_MERCENARY_REWARD_LIST, Empty<SP_MercenaryRewardList>},
    {PROTOCOL::CM_MERCENARY_REQUESTLIST, Empty<SP_Mercenary_RequestList>},
    {PROTOCOL::CM_SUJIB_LIST, Empty<SP_SuJib_List>},
    {PROTOCOL::CM_TAX, Empty<SP_Tax>},
    {PROTOCOL::CM_GYEONGMAEK_LIST, Empty<SP_GYEONGMAEK_LIST>},
    {PROTOCOL::CM_REDRAW_LIST, Empty<SP_REDRAWLIST>},
    {PROTOCOL::CM_MAP_HAKSALLIST, Empty<SP_MAP_HAKSALLIST>},
    {PROTOCOL::CP_TRAINING_LIST, Empty<SP_Training_List>},
    {PROTOCOL::CP_TRAINING_DETAIL, Empty<SP_Training_Detail>},
    {PROTOCOL::CP_TRAINING_AUCTION, Empty<SP_Training_Auction>},
    {PROTOCOL::CP_TRAINING_SETTING_INTRO, Empty<SP_Training_Setting_Intro>},
    {PROTOCOL::CM_BANGPA_BUFF_INFO, Empty<SP_BANGPA_BUFF_INFO>},
    {PROTOCOL::CM_SINSULIST, Empty<SP_SINSULIST>},
    {PROTOCOL::CM_CASTLE_DECLARE_INFO, Empty<SP_CASTLE_DECLARE_INFO>},
    {PROTOCOL::CM_CASTLE_WORLDMAPINFO, Empty<SP_CASTLE_WORLDMAPINFO>},
    {PROTOCOL::CM_CASTLE_BOSS_INFO, Empty<SP_CASTLE_BOSS_INFO>},
    {PROTOCOL::CM_AllAWAKENINGDATA, Empty<SP_AllAwakeningData>},
    {PROTOCOL::CM_WORLDBANGPA_OPEN, Empty<SP_WORLDBANGPA_OPEN>},
    {PROTOCOL::CM_WORLDBANGPA_RANKING, Empty<SP_WORLDBANGPA_RANKING>},
    {PROTOCOL::CM_CLONE_INFO_LIST, Empty<SP_CLONE_INFO_LIST>},
    {PROTOCOL::CM_UPDATE_CLONE_INVEN, Empty<SP_UPDATE_CLONE_INVEN>},
    {PROTOCOL::CM_UPDATE_CLONE_SETTING_INFO, Empty<SP_UPDATE_CLONE_SETTING_INFO>},
    {PROTOCOL::CM_STATION_OBLATION_RANK, Empty<SP_STATION_OBLATION_RANK>},
    {PROTOCOL::CM_STATION_LIST, Empty<SP_STATION_LIST>},
    {PROTOCOL::CM_STATION_INFO, Empty<SP_STATION_INFO>},
    {PROTOCOL::CM_SEASONPASS_INFO, Empty<SP_SEASONPASS_INFO>},
    {PROTOCOL::CM_SEASONPASS_QUEST_INFO, Empty<SP_SEASONPASS_QUEST_INFO>},
    {PROTOCOL::CM_ANARCHY_RANKING, Empty<SP_ANARCHY_RANKING>},
    {PROTOCOL::CM_MUNPA_CASTLE_INFO, Empty<SP_MUNPA_CASTLE_INFO>},
    {PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_INFO, Empty<SP_MUNPA_CASTLE_RAID_DUNGEON_INFO>},
    {PROTOCOL::CM_FORTUNE_PRESET_INFO, Empty<SP_FORTUNE_PRESET_INFO>},
    {PROTOCOL::CM_WORLD_DUNGEON_COST_INFO, Empty<SP_WORLD_DUNGEON_COST_INFO>},
    {PROTOCOL::CM_MUNPA_WORLD_CASTLE_INFO, Empty<SP_MUNPA_WORLD_CASTLE_INFO>},
    {PROTOCOL::CM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST, Empty<SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST>},
    {PROTOCOL::CM_CHRONICLE_LIST, Empty<SP_CHRONICLE_LIST>},
    {PROTOCOL::CM_GUILD_ARMORY_SCORE, Empty<SP_GUILD_ARMORY_SCORE>},
    {PROTOCOL::CM_MAKE_ITEM_COUNT_REFRESH, Empty<SP_MAKE_ITEM_COUNT_REFRESH>},
    {PROTOCOL::CM_UNION_DUNGEON_RANKING, Empty<SP_UNION_DUNGEON_RANKING>},
};
const Answers refusals = {
    {PROTOCOL::CM_SKILL_LEARN, Refusal<&SP_Skill_Learn::iResult>},
    {PROTOCOL::CM_SKILL_UPGRADE, Refusal<&SP_Skill_Upgrade::iResult>},
    {PROTOCOL::CM_EIGHTSTONE_COMBINE, Refusal<&SP_EightStone_Combine::iResult>},
    {PROTOCOL::CM_MAKE_ITEM, Refusal<&SP_Make_Item::iResult>},
    {PROTOCOL::CM_PARTY, Refusal<&SP_Party::iResult>},
    {PROTOCOL::CM_PARTY_TARGET, Refusal<&SP_Party_Target::iResult>},
    {PROTOCOL::CM_EVENT, Refusal<&SP_Event::iResult>},
    {PROTOCOL::CM_ATTEND, Refusal<&SP_Attend::m_iResult>},
    {PROTOCOL::CM_DOGAM_REGIST, Refusal<&SP_DogamRegist::iResult>},
    {PROTOCOL::CM_MUNPA_ALLIANCE, Refusal<&SP_Munpa_Alliance::iResult>},
    {PROTOCOL::CM_CASTLE_PROCESS, Refusal<&SP_CastleProcess::_i32Result>},
    {PROTOCOL::CM_COUPON, Refusal<&SP_Coupon::iResult>},
    {PROTOCOL::CM_SUJIB_REGIST, Refusal<&SP_SuJibRegist::iResult>},
    {PROTOCOL::CM_SINSU_COMBINE, Refusal<&SP_SinSu_Combine::iResult>},
    {PROTOCOL::CM_SINSUNG_BUYEO, Refusal<&SP_SinSung_Buyeo::iResult>},
    {PROTOCOL::CM_APPLY_SINSUNG_BUYEO, Refusal<&SP_Apply_SinSung_Buyeo::iResult>},
    {PROTOCOL::CM_SINSU_QUICKSLOT, Refusal<&SP_SinSu_QuickSlot::iResult>},
    {PROTOCOL::CM_SINSU_SUMMON, Refusal<&SP_SinSu_Summon::iResult>},
    {PROTOCOL::CM_RELIC_HUNNAP, Refusal<&SP_RELIC_HUNNAP::iResult>},
    {PROTOCOL::CM_NPC_BUFF, Refusal<&SP_Npc_Buff::iResult>},
    {PROTOCOL::CM_RESTORE_EVENT_PROCESS, Refusal<&SP_RestoreEvent_Process::m_iResult>},
    {PROTOCOL::CM_QUIZ_MOVE, Refusal<&SP_Quiz_Move::m_iResult>},
    {PROTOCOL::CM_AUCTION, Refusal<&SP_AUCTION::iResult>},
    {PROTOCOL::CM_PARTYDUNGEON, Refusal<&SP_PARTYDUNGEON::iResult>},
    {PROTOCOL::CM_CHANGENAME, Refusal<&SP_ChangeName::iResult>},
    {PROTOCOL::CM_REDRAW, Refusal<&SP_REDRAW::iResult>},
    {PROTOCOL::CM_SKILL_SET, Refusal<&SP_SKILL_SET::_iResult>},
    {PROTOCOL::CM_ELEMENT_ENCHANT, Refusal<&SP_ELEMENT_ENCHANT::_i32Result>},
    {PROTOCOL::CM_MAP_KWANGSAL_WARP, Refusal<&SP_MAP_KWANGSAL_WARP::_32Result>},
    {PROTOCOL::CP_TRAINING, Refusal<&SP_Training::Int32Result>},
    {PROTOCOL::CP_TRAINING_SETTING, Refusal<&SP_Training_Setting::Int32Result>},
    {PROTOCOL::CP_AUTO_CLIENT, Refusal<&SP_Auto_Client::Int32Result>},
    {PROTOCOL::CM_STATCHANGE_CHOICE, Refusal<&SP_StatChange_Choice::i32_Result>},
    {PROTOCOL::CM_DAILY_NPC_CLICK, Refusal<&SP_DAILY_NPC_CLICK::i32Result>},
    {PROTOCOL::CM_PARTY_DUNGEON_CONFIRM_RESULT, Refusal<&SP_PARTY_DUNGEON_CONFIRM_RESULT::result>},
    {PROTOCOL::CM_PARTY_DUNGEON_START, Refusal<&SP_PARTY_DUNGEON_START::result>},
    {PROTOCOL::CM_SINSUSELECT, Refusal<&SP_SINSUSELECT::_i32Result>},
    {PROTOCOL::CM_SINSUSCRAP, Refusal<&SP_SINSUSCRAP::_i32Result>},
    {PROTOCOL::CM_INFINITYTOWER_SKIP, Refusal<&SP_INFINITYTOWER_SKIP::iResult>},
    {PROTOCOL::CM_AVATAR_ENGRAVE, Refusal<&SP_AVATAR_ENGRAVE::_i32Result>},
    {PROTOCOL::CM_TRY_AWAKE, Refusal<&SP_TryAwake::_i32Result>},
    {PROTOCOL::CM_AWAKE_TRANS, Refusal<&SP_Awake_Trans::_i32Result>},
    {PROTOCOL::CM_USE_CS_COUPON, Refusal<&SP_USE_CS_COUPON::_i32Result>},
    {PROTOCOL::CM_CONTROL_CS_COUPON_PAGE, Refusal<&SP_CONTROL_CS_COUPON_PAGE::_i32Result>},
    {PROTOCOL::CM_RESTORE_CS_ITEM, Refusal<&SP_RESTORE_CS_ITEM::_i32Result>},
    {PROTOCOL::CM_MONSTER_DOGAM_INPUT, Refusal<&SP_MONSTER_DOGAM_INPUT::i32Result>},
    {PROTOCOL::CM_MONSTER_DOGAM_REWARD, Refusal<&SP_MONSTER_DOGAM_REWARD::i32Result>},
    {PROTOCOL::CM_SOULFIRE_ENFORCE, Refusal<&SP_SOULFIRE_ENFORCE::_i32Result>},
    {PROTOCOL::CM_SOULFIRE_ONOFF, Refusal<&SP_SOULFIRE_ONOFF::_i32Result>},
    {PROTOCOL::CM_RELICS_OPEN, Refusal<&SP_RELICS_OPEN::i32Result>},
    {PROTOCOL::CM_ZODIACSTONE_COMBINE, Refusal<&SP_ZODIACSTONE_COMBINE::i32Result>},
    {PROTOCOL::CM_EQUIP_ZODIACSTONE, Refusal<&SP_EQUIP_ZODIACSTONE::i32Result>},
    {PROTOCOL::CM_SKILL_EXP_UP, Refusal<&SP_SKILL_EXP_UP::i32Result>},
    {PROTOCOL::CM_SKILL_PROFICIENCY_RESET, Refusal<&SP_SKILL_PROFICIENCY_RESET::i32Result>},
    {PROTOCOL::CM_ALCHEMY_ITEM, Refusal<&SP_ALCHEMY_ITEM::i32Result>},
    {PROTOCOL::CM_CLONE_SUMMON_PROCESS, Refusal<&SP_CLONE_SUMMON_PROCESS::i32Result>},
    {PROTOCOL::CM_CLONE_INVEN_TRADE_ITEM, Refusal<&SP_CLONE_INVEN_TRADE_ITEM::i32Result>},
    {PROTOCOL::CM_FORTUNE, Refusal<&SP_FORTUNE::i32Result>},
    {PROTOCOL::CM_FORTUNE_LOCK, Refusal<&SP_FORTUNE_LOCK::i32Result>},
    {PROTOCOL::CM_MAPAE, Refusal<&SP_MAPAE::i32Result>},
    {PROTOCOL::CM_MAPAE_UPGRADE, Refusal<&SP_MAPAE_UPGRADE::i32Result>},
    {PROTOCOL::CM_MAPAE_AUTO, Refusal<&SP_MAPAE_AUTO::i32Result>},
    {PROTOCOL::CM_UPDATE_CLONE_NAME, Refusal<&SP_UPDATE_CLONE_NAME::i32Result>},
    {PROTOCOL::CM_UPDATE_CLONE_SETTING, Refusal<&SP_UPDATE_CLONE_SETTING::i32Result>},
    {PROTOCOL::CM_OPEN_CLONE_COUNT, Refusal<&SP_OPEN_CLONE_COUNT::i32Result>},
    {PROTOCOL::CM_SKIN_EQUIP, Refusal<&SP_SKIN_EQUIP::i32Result>},
    {PROTOCOL::CM_MUNPA_QUEST_RESET, Refusal<&SP_MUNPA_QUEST_RESET::_i32Result>},
    {PROTOCOL::CM_STATION_OBLATION, Refusal<&SP_STATION_OBLATION::_i32Result>},
    {PROTOCOL::CM_STATION_DISTRIBUTION, Refusal<&SP_STATION_DISTRIBUTION::_i32Result>},
    {PROTOCOL::CM_MAPAE_EVOLUTION, Refusal<&SP_MAPAE_EVOLUTION::_i32Result>},
    {PROTOCOL::CM_SEASONPASS_REWARD, Refusal<&SP_SEASONPASS_REWARD::_i32Result>},
    {PROTOCOL::CM_SEASONPASS_ALL_REWARD, Refusal<&SP_SEASONPASS_ALL_REWARD::_i32Result>},
    {PROTOCOL::CM_MUNPA_CUSTUM_SYMBOL_CHECK, Refusal<&SP_MUNPA_CUSTUM_SYMBOL_CHECK::_i32Result>},
    {PROTOCOL::CM_TUTORIAL_SKIP, Refusal<&SP_TUTORIAL_SKIP::_i32Result>},
    {PROTOCOL::CM_REQUEST_ACCOUNT_SMS, Refusal<&SP_REQUEST_ACCOUNT_SMS::i32Result>},
    {PROTOCOL::CM_HORSE_FLAG, Refusal<&SP_HORSE_FLAG::_i32Result>},
    {PROTOCOL::CM_VILLAIN_WARP, Refusal<&SP_VILLAIN_WARP::_i32Result>},
    {PROTOCOL::CM_SOULFIRE_DETAIL_ONOFF, Refusal<&SP_SOULFIRE_DETAIL_ONOFF::_i32Result>},
    {PROTOCOL::CM_MUNPA_SETTING_CASTLE_TARIFF, Refusal<&SP_MUNPA_SETTING_CASTLE_TARIFF::i32Reuslt>},
    {PROTOCOL::CM_MUNPA_CASTLE_TARIFF_DISTRIBUTION, Refusal<&SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION::i32Reuslt>},
    {PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_START, Refusal<&SP_MUNPA_CASTLE_RAID_DUNGEON_START::i32Reuslt>},
    {PROTOCOL::CM_FORTUNE_PRESET, Refusal<&SP_FORTUNE_PRESET::_i32Result>},
    {PROTOCOL::CM_DPS_DUNGEON_REWARD, Refusal<&SP_DPS_DUNGEON_REWARD::_i32Result>},
    {PROTOCOL::CM_CHANGE_JOB, Refusal<&SP_CHANGE_JOB::_i32Result>},
    {PROTOCOL::CM_CHRONICLE_REGIST, Refusal<&SP_CHRONICLE_REGIST::_uiResult>},
    {PROTOCOL::CM_CHRONICLE_OPTION_REROLL, Refusal<&SP_CHRONICLE_OPTION_REROLL::_uiResult>},
    {PROTOCOL::CM_CHRONICLE_OPTION_SELECT, Refusal<&SP_CHRONICLE_OPTION_SELECT::_uiResult>},
    {PROTOCOL::CM_CHRONICLE_COMPLETE, Refusal<&SP_CHRONICLE_COMPLETE::_uiResult>},
    {PROTOCOL::CM_FUNCTIONAL_NPC, Refusal<&SP_FUNCTIONAL_NPC::_uiResult>},
    {PROTOCOL::CM_MAPAE_SLOT_ENCHANT, Refusal<&SP_MAPAE_SLOT_ENCHANT::i32Result>},
    {PROTOCOL::CM_GUILD_ARMORY, Refusal<&SP_GUILD_ARMORY::_ui32Result>},
    {PROTOCOL::CM_GUILD_ARMORY_REGIST, Refusal<&SP_GUILD_ARMORY_REGIST::_ui32Result>},
    {PROTOCOL::CM_ROCK_PAPER_SCISSORS, Refusal<&SP_ROCK_PAPER_SCISSORS::i32Result>},
    {PROTOCOL::CM_ZODIAC_UPGRADE, Refusal<&SP_ZODIAC_UPGRADE::_i32Result>},
    {PROTOCOL::CM_AWAKENING_TRY, Refusal<&SP_AWAKENING_TRY::i32Result>},
    {PROTOCOL::CM_MEDITATION_TRY, Refusal<&SP_MEDITATION_TRY::i32Result>},
    {PROTOCOL::CM_ROULETTE_PROCESS, Refusal<&SP_ROULETTE_PROCESS::i32Result>},
    {PROTOCOL::CM_WOUND_ITEM_REPAIR, Refusal<&SP_WOUND_ITEM_REPAIR::i32Result>},
};

// News that the client only tells.
const std::set<uint16_t> unanswered = {
    PROTOCOL::CM_DIE,      PROTOCOL::CM_CLICKNPC, PROTOCOL::CM_TUTORIAL_PROGRESS,
    PROTOCOL::CM_NEW_SYNC, PROTOCOL::CM_DEBUGING, PROTOCOL::CM_LIFE_ACTION,
};
} // namespace

void GameServer::AnswerPlainly(Session& session, uint16_t id) {
    if (unanswered.contains(id)) return;
    if (auto list = lists.find(id); list != lists.end()) return list->second(session);
    Say("{} asks for {}, which is not understood", session.Account, NameOfProtocol(id));
    if (auto refusal = refusals.find(id); refusal != refusals.end()) return refusal->second(session);
    Refuse(session, ENUM_ALL_ERROR_FAILED);
}

} // namespace Server
