// The lists that layouts name where a window has a tab or a row for each rank, each class and the like
// (engine/template/LayoutText.h), so that a further one gets it by itself; and the colours of ranks.
#include "art/AwakeningLooks.h"
#include "art/FortuneLooks.h"
#include "art/RankLooks.h"
#include "engine/draw/ArtPen.h"
#include "engine/template/LayoutWords.h"
#include "game/Settings.h"
#include "game/items/Wearable.h"
#include "game/records/Hunting.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/ClassTexts.h"
#include "protocol/EnumNames.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/Settings.h"
#include "protocol/enums/Shops.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/growth/FortuneTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Mission.h"

#include <span>

namespace {
using LayoutTexts = std::vector<std::string>; // as layouts write them

std::string NameInLayout(int rank) {
    return "=UI.GRADE." + EnumName(enum_ItemRank_Harvolen{rank});
}
// A tab for all ranks, one for each from the best down, and one more behind them if it has a name.
LayoutTexts TabsFrom(int best, int least = 1, std::string_view behind = {}) {
    LayoutTexts tabs{"=SYSTEM.BASIC.ALL"};
    for (int rank = best; rank >= least; --rank) tabs.push_back(NameInLayout(rank));
    if (!behind.empty()) tabs.emplace_back(behind);
    return tabs;
}
LayoutTexts RanksUpTo(int best) {
    LayoutTexts ranks;
    for (int rank = 1; rank <= best; ++rank) ranks.push_back(NameInLayout(rank));
    return ranks;
}
// Those of the items that the player can sell, store and the like as a whole.
LayoutTexts RanksOfBoxes() {
    LayoutTexts ranks;
    for (const enum_ItemRank_Harvolen rank : BoxRanks) ranks.push_back(NameInLayout(ToInt(rank)));
    return ranks;
}
LayoutTexts ScrappedRanks() {
    LayoutTexts ranks;
    for (const ScrappedRank& each : scrappedRanks) ranks.push_back(NameInLayout(ToInt(each.Rank)));
    return ranks;
}
// The older market is asked for the place in this list.
static_assert(ToInt(SearchingCondition_Class::CashClass) == bestRank + 1, "A further rank moves CashClass");
LayoutTexts RanksOnMarket() {
    LayoutTexts ranks = RanksUpTo(bestRank);
    ranks.insert(ranks.begin(), "=SYSTEM.BASIC.ALL");
    ranks.emplace_back("=UI.BASIC.GRADE.ITEM_TYPE1"); // those of the cash shop
    return ranks;
}
// In the order of ClanJoining.
constexpr std::array waysToJoinClan{"UI.Bangpa.FreeJoin", "UI.Bangpa.JoinApproved", "UI.Bangpa.JoinStop"};
// In the order of CP_Note_Send::Receiver.
constexpr std::array noteReceivers{"UI.Mail.Button.individual", "UI.Mail.Button.BangPa", "UI.Mail.Button.OtherBangPa"};
LayoutTexts ByKeys(std::initializer_list<std::span<const char* const>> lists) {
    LayoutTexts texts;
    for (const std::span<const char* const> keys : lists)
        for (const char* key : keys) texts.push_back(std::string("=") + key);
    return texts;
}
// Those of the events from this kind on, up to the one before `end`.
LayoutTexts NamesOfEvents(enum_EventData from, enum_EventData end) {
    LayoutTexts names;
    for (int kind = ToInt(from); kind < ToInt(end); ++kind)
        names.push_back("=UI.EVENT.NAME." + EnumName(enum_EventData{kind}));
    return names;
}
LayoutTexts ClassNames() {
    LayoutTexts names;
    for (int job = 1; job <= ClassTexts::Count; ++job) names.push_back(std::string("=") + ClassTexts::Of(job)->Term);
    return names;
}
// Their names in the code, by which rows know what they set.
LayoutTexts NamesOfBattleTargets() {
    LayoutTexts names;
    for (const SettingBit_Control_BattleTargeting kind : BattleTargets) names.push_back(EnumName(kind));
    return names;
}
// What a setting can be, for its buttons.
LayoutTexts ChoicesOf(std::span<const int> values) {
    LayoutTexts choices;
    for (const int value : values) choices.push_back(std::to_string(value));
    return choices;
}
// The limits that the leader of a party can choose.
LayoutTexts SizesOfParty() {
    LayoutTexts sizes;
    for (int members = Limits::LeastParty; members <= Limits::PartyMembers; ++members)
        sizes.push_back(std::to_string(members));
    return sizes;
}
// What the rewards of the event of seven days ask for.
LayoutTexts PointsOfWeek() {
    LayoutTexts points;
    for (int day = 1; day <= Limits::WeekDays; ++day) points.push_back(std::to_string(day * Limits::WeekPoints));
    return points;
}

// The names of their buttons; the window gives each its picture and its words.
LayoutTexts ButtonsOfChatTabs() {
    LayoutTexts buttons;
    for (const ChatLook* channel : TabbedChannels()) buttons.emplace_back(channel->Tab->Button);
    return buttons;
}
LayoutTexts NamesOfFilteredChannels() {
    LayoutTexts names;
    for (const ChatLook* channel : FilteredChannels()) names.push_back(std::string("=") + channel->Name);
    return names;
}
LayoutTexts NamesInOlderChat(const List<const ChatLook*>& channels) {
    LayoutTexts names;
    for (const ChatLook* channel : channels)
        names.push_back(std::string("=") + (channel->Older->Name ? channel->Older->Name : channel->Name));
    return names;
}

LayoutTexts OfAwakenings(const char* AwakeningLook::*part) {
    LayoutTexts parts;
    for (const AwakeningLook& look : awakeningLooks) parts.emplace_back(look.*part);
    return parts;
}

LayoutTexts FindLayoutList(std::string_view name) {
    if (name == "RankTabs") return TabsFrom(bestRank);
    if (name == "RedrawTabs") return TabsFrom(bestRank, Limits::LeastRedrawnGrade);
    if (name == "TabletTabs") return TabsFrom(bestRank, 1, "=UI.MAPAE.GRADE.Cash");
    if (name == "SpiritTabs") return TabsFrom(Limits::BestSpirit, 1, "=UI.Suho.Grade.Event");
    if (name == "ZodiacTabs") return TabsFrom(Limits::BestZodiacStone);
    if (name == "EightStoneTabs") return TabsFrom(Limits::BestEightStone);
    if (name == "EvolvingRanks") return RanksUpTo(bestRank - 1); // the best tablets stay what they are
    if (name == "MarketRanks") return RanksOnMarket();
    if (name == "ClassNames") return ClassNames();
    if (name == "AwakeningColours") return OfAwakenings(&AwakeningLook::Colour);
    if (name == "AwakeningWeapons") return OfAwakenings(&AwakeningLook::Weapon);
    if (name == "FortuneLights") return FortuneLights();
    if (name == "FortuneTabs") return ByKeys({TextData_FortuneInfo::TabNames});
    if (name == "AchievementGroups") return ByKeys({TextData_Mission::GroupNames});
    if (name == "MissionTabs") return ByKeys({TextData_Mission::PeriodNames, TextData_Mission::GroupNames});
    if (name == "PartyDifficulties") return ByKeys({TextData_PartyDungeon::DifficultyNames});
    if (name == "WaysToJoinClan") return ByKeys({waysToJoinClan});
    if (name == "NoteReceivers") return ByKeys({noteReceivers});
    if (name == "StoneRanks") return RanksUpTo(std::max(Limits::BestGem, Limits::BestEmblem));
    if (name == "RanksOfBoxes") return RanksOfBoxes();
    if (name == "ScrappedRanks") return ScrappedRanks();
    if (name == "GemsJoinedAlone") return RanksUpTo(Settings::BestGemJoinedAlone);
    if (name == "BattleTargets") return NamesOfBattleTargets();
    if (name == "PartySizes") return SizesOfParty();
    if (name == "PointsOfWeek") return PointsOfWeek();
    if (name == "FrameRates") return ChoicesOf(Settings::FrameRates);
    if (name == "ChatTabs") return ButtonsOfChatTabs();
    if (name == "FilteredChannels") return NamesOfFilteredChannels();
    if (name == "OlderSendChannels") return NamesInOlderChat(OlderSendChannels());
    if (name == "OlderFilteredChannels") return NamesInOlderChat(OlderFilteredChannels());
    if (name == "KindsInBag") return ByKeys({_TextData_ItemInfo_New::TabsInBag});
    if (name == "FurtherAttendances")
        return NamesOfEvents(enum_EventData::NewOrReturnMemberAttend, enum_EventData::AccessTime);
    if (name == "OtherEvents") return NamesOfEvents(enum_EventData::AccessTime, enum_EventData::Max);
    return {};
}
// "HeroLight" is what shines in the colour of that rank, "HeroPaint" its frames and the like.
std::optional<Color> FindLayoutColour(std::string_view name) {
    for (int rank = 0; rank <= bestRank; ++rank) {
        const std::string word = EnumName(enum_ItemRank_Harvolen{rank});
        if (name == word + "Light") return Hex(LookOfRank(rank).Light);
        if (name == word + "Paint") return Hex(LookOfRank(rank).Paint);
    }
    return {};
}
[[maybe_unused]] const bool servesLists = [] {
    LayoutWords::FindList = FindLayoutList;
    LayoutWords::FindColour = FindLayoutColour;
    return true;
}();
} // namespace
