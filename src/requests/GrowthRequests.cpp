/*
 * Turns the player's choices about growth, from base stats and guardians to stones, tablets and
 * relics, into messages. A method usually just copies its arguments into a packet and passes it to
 * Requests::Send, together with a UILock value or NoLock; related requests often share one lock.
 * Where the client has to remember something for the answer, it is kept in Game() before sending:
 * EightStoneSet switches the board at once and can take that back, and SendRelicHunnap notes the
 * tributes. Both first check that no earlier answer is missing.
 */
#include "requests/GrowthRequests.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/World.h"
#include "protocol/enums/BagActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"

#include <bit>

// --- Base stats

void GrowthRequests::SendCharStatUp(const std::function<int(CHARACTER_STAT)>& total, int iAllAddedStat) {
    using enum CHARACTER_STAT;
    // Each total is fetched once, so that the packet and the text are sure to show the same
    // numbers.
    const int iSTR = total(STR), iDEX = total(DEX), iINT = total(INT), iCON = total(CON), iWIS = total(WIS),
              iCHA = total(CHA);
    // The stats are sent as new totals, not as differences, and only the last field counts the
    // points spent. A player who raises STR from 10 to 13 and nothing else sends 13 as _iSTR and 3
    // as _iAddStat.
    CP_CharStatUp packet;
    packet._iSTR = iSTR;
    packet._iDEX = iDEX;
    packet._iINT = iINT;
    packet._iCON = iCON;
    packet._iWIS = iWIS;
    packet._iCHA = iCHA;
    packet._iAddStat = iAllAddedStat;
    Requests::Send(packet, UILock::CharStatUp, "CM_CHAR_STAT_UP : {} / {} / {} / {} / {} / {} / {}", iSTR, iDEX, iINT,
                   iCON, iWIS, iCHA, iAllAddedStat);
}

// --- Guardians and transforms

void GrowthRequests::SinSu_Combine(const List<int>& sinSu_Info, int iType) {
    CP_SinSu_Combine packet;
    packet.Fill(packet.SinSu_Index, sinSu_Info);
    packet.iType = iType;
    Requests::Send(packet, UILock::SinSu_Combine, "CM_SINSU_COMBINE : ");
}

// The lines to keep are packed into one number: with bits 0 and 2 set, iLockBit is 1 + 4 = 5. With
// 0 no line is kept.
void GrowthRequests::SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit) {
    CP_SinSung_Buyeo packet;
    packet.iType = iType;
    packet.iSinsuIndex = iSinsuIndex;
    packet.u64ItemUnique = unique;
    packet.iLockBit = iLockBit;
    Requests::Send(packet, UILock::SinSung_Buyeo, "CM_SINSUNG_BUYEO : ");
}

// Answers a roll made by SinSung_Enchant. It has a UILock value of its own, so the two steps are
// told apart.
void GrowthRequests::Apply_SinSung_Buyeo(int confirm, int iType) {
    CP_Apply_SinSung_Buyeo packet;
    packet.iConfirm = confirm;
    packet.iType = iType;
    Requests::Send(packet, UILock::Apply_SinSung_Buyeo, "CM_APPLY_SINSUNG_BUYEO : ");
}

void GrowthRequests::SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex) {
    CP_SinSu_QuickSlot packet;
    packet.iType = iType;
    // The caller counts slots from 0 and the message from 1, so slot 0 is sent as 1 and slot 2 as
    // 3. Callers must not add the 1 themselves.
    packet.iSlotIndex = iSlotIndex + 1;
    packet.iSinsuIndex = iSinsuIndex;
    Requests::Send(packet, UILock::SinSu_QuickSlot, "CM_SINSU_QUICKSLOT : ");
}

void GrowthRequests::SinSu_Summon(int iType, int iSinsuIndex) {
    CP_SinSu_Summon packet;
    packet.iType = iType;
    packet.iSinsuIndex = iSinsuIndex;
    Requests::Send(packet, UILock::SinSu_Summon, "CM_SINSU_SUMMON : ");
}

void GrowthRequests::SuhoSelect(int Type, int i32SuhoIndex) {
    CP_SINSUSELECT packet;
    packet.i32Type = Type;
    packet.i32SinsuIndex = i32SuhoIndex;
    Requests::Send(packet, UILock::SinSuSelect, "CP_SINSUSELECT : {} / {}", Type, i32SuhoIndex);
}

// The order of the list matters, because the message has no slot numbers: the guardians for the
// main slots come first. The summoned guardian is not among them; SuhoSelect deals with that one.
void GrowthRequests::SuhoPlace(const List<int>& others) {
    CP_SINSUSOKET packet;
    packet.FillStart(packet._i32ArrSinsuId, others);
    Requests::Send(packet, UILock::SinSuSelect, "CP_SINSUSOKET : ");
}

// The two lists belong together by position and must have the same length and order. Ids {7, 9}
// with counts {2, 1} mean two of guardian 7 and one of guardian 9.
void GrowthRequests::SuhoScrap(const List<int>& i32ArrSuhoId, const List<int>& i32ArrSuhoId_Count) {
    CP_SINSUSCRAP packet;
    packet.FillStart(packet._i32ArrSinsu_Id, i32ArrSuhoId);
    packet.FillStart(packet._i32ArrSinsu_Count, i32ArrSuhoId_Count);
    Requests::Send(packet, UILock::SinSuSelect, "CP_SINSUSCRAP : ");
}

// The material is an item's unique number of 64 bits, in spite of the prefix in its name, so it
// must not be narrowed to an int on the way here.
void GrowthRequests::Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique) {
    CP_AVATAR_ENGRAVE packet;
    packet._i32AvatarIndex = i32TransformIndex;
    packet._i32MaterialUnique = i32MaterialUnique;
    Requests::Send(packet, UILock::Aatar_Engrave, "CM_AVATAR_ENGRAVE : {} / {}", i32TransformIndex, i32MaterialUnique);
}

void GrowthRequests::SendSkinEquip(int iType, int iSkinIndex) {
    CP_SKIN_EQUIP packet;
    packet.i32Type = iType;
    packet.i32Index = iSkinIndex;
    Requests::Send(packet, UILock::SkinChange, "CM_SKIN_EQUIP : {} / {}", iType, iSkinIndex);
}

// --- Drawing results again, and rewards for failed combinations

void GrowthRequests::SendRedraw(int _iActionType, int _iType, int _iRedrawUnique) {
    CP_REDRAW packet;
    packet.iActionType = _iActionType;
    packet.iType = _iType;
    packet.iRedrawUnique = _iRedrawUnique;
    Requests::Send(packet, UILock::Redraw, "CP_REDRAW : {} / {} / {}", _iActionType, _iType, _iRedrawUnique);
}

void GrowthRequests::SendRedrawList(int _iType, int _iStartIndex) {
    // On the world server the request is dropped without a word to the caller, so a window must
    // not count on an answer there.
    if (Game().IsWorldServer()) return;
    CP_REDRAWLIST packet;
    packet.iType = _iType;
    packet.iStartIndex = _iStartIndex;
    Requests::Send(packet, UILock::Redraw, "CM_REDRAW_LIST : {} / {}", _iType, _iStartIndex);
}

void GrowthRequests::SendSelectRedraw(int type, int unique, const List<int>& candidateList) {
    if (Game().IsWorldServer()) return;
    CP_REDRAWSELECT packet;
    packet.i32Type = type;
    packet.i32RedrawUnique = unique;
    // The candidates are in the packet alone; the text shows just the type and the number of the
    // draw.
    packet.Fill(packet.i32SelectedUnique, candidateList);
    Requests::Send(packet, UILock::Redraw, "CM_REDRAWSELECT : {} / {}", type, unique);
}

void GrowthRequests::Request_Synthesis_FullStack_Reward(int _i32RewardType, int _i32RewardGrade) {
    CP_SYNTHESIS_FULLSTACK_REQUSET packet;
    packet.i32RewardType = _i32RewardType;
    packet.i32RewardGrade = _i32RewardGrade;
    Game().ForgetSummonBox(); // the reward may come as a draw, which no box of the player can repeat
    // Sent without a UILock value, as is the question for the count below. The box is forgotten
    // before this, so it is already gone when the answer arrives.
    Requests::Send(packet, "CM_SYNTHESIS_FULLSTACK_REQUEST : {} / {}", _i32RewardType, _i32RewardGrade);
}

void GrowthRequests::Request_Synthesis_FullStack_Count(int _i32RewardType) {
    CP_SYNTHESIS_FULLSTACK_COUNT packet;
    packet.i32Type = _i32RewardType;
    Requests::Send(packet, "CM_SYNTHESIS_FULLSTACK_COUNT : {}", _i32RewardType);
}
// Spares the server a question about kinds that SynthesisDefine_Check turns down; for those
// nothing is sent, and no answer will come.
void GrowthRequests::AskForFailures(RewardType kind) {
    if (Game().SynthesisDefine_Check(kind)) Request_Synthesis_FullStack_Count(ToInt(kind));
}

// --- Gems

void GrowthRequests::RequestGemList() {
    Requests::Send(CP_GEM_LIST(), UILock::Gem, "CM_GEM_LIST : ");
}
// Puts a gem on or takes it off with the same message: isEquip becomes 1 or 0 in i32Type.
void GrowthRequests::RequestGemEquip(bool isEquip, int pageidx, UICon_Gem_Color gemColor, int64_t gemUnique) {
    CP_GEM_EQUIP packet;
    packet.i32Type = isEquip;
    packet.i32Page = pageidx;
    // Slots are counted from 0, the colours that have one from 1: the colour with value 1 goes to
    // slot 0. A colour of value 0 would give slot -1, so callers must pass the colour of a real
    // slot. The text shows the colour's name and not this number.
    packet.i32Slot = ToInt(gemColor) - 1;
    packet.i64GemUnique = gemUnique;
    Requests::Send(packet, UILock::Gem, "CM_GEM_EQUIP : {} / {} / {} / {}", ToText(isEquip), pageidx,
                   EnumName(gemColor), gemUnique);
}

void GrowthRequests::RequestGemCombine(const List<int64_t>& UniqueList) {
    CombineGems(CP_GEM_COMBINE::ByHand, UniqueList);
}

void GrowthRequests::RequestGemAutoCombine(const List<int64_t>& UniqueList) {
    CombineGems(CP_GEM_COMBINE::Automatic, UniqueList);
}

// Shared by the two public ways to combine, which differ only in the type; a change to the packet
// here affects both.
void GrowthRequests::CombineGems(int type, const List<int64_t>& uniques) {
    CP_GEM_COMBINE packet;
    packet.i32Type = type;
    packet.Fill(packet.i64UniqueList, uniques);
    Requests::Send(packet, UILock::Gem, "CM_GEM_COMBINE : {}", type);
}

// Locks and unlocks with one message: isLock is sent as 1 or 0.
void GrowthRequests::RequestGemLock(bool isLock, int64_t gemUnique) {
    CP_GEM_LOCK packet;
    packet.i32Type = isLock;
    packet.i64GemUnique = gemUnique;
    Requests::Send(packet, UILock::Gem, "CM_GEM_LOCK : {} / {}", isLock, gemUnique);
}

// Entry i of targetCount says how many to take of the item at entry i of targetUnique, so both
// lists need the same length and order.
void GrowthRequests::FiveGem_Combine(const List<uint64_t>& targetUnique, const List<int>& targetCount) {
    CP_FIVE_ELEMENTAL_COMBINE packet;
    packet.Fill(packet._i64Materialunique, targetUnique);
    packet.Fill(packet._i32MaterialCount, targetCount);
    Requests::Send(packet, UILock::Combine_FiveGem, "CM_FIVE_ELEMENTAL_COMBINE : ");
}

// --- Emblems

void GrowthRequests::RequestEmblemList() {
    Requests::Send(CP_EMBLEM_LIST(), UILock::Emblem, "CM_EMBLEM_LIST : ");
}

// The private overload behind the two public methods below. The type decides whether the slots are
// drawn anew or emptied, and since the packet is otherwise the same, a wrong type would do the
// other thing to the item.
void GrowthRequests::RequestEmblemSlotOpen(int type, uint64_t itemUnique) {
    CP_EMBLEM_SLOT_OPEN packet;
    packet.i32Type = type;
    packet.i64ItemUnique = itemUnique;
    Requests::Send(packet, UILock::Emblem, "CM_EMBLEM_SLOT_OPEN : {} / {}", type, itemUnique);
}

void GrowthRequests::RequestEmblemSlotOpen(uint64_t itemUnique) {
    RequestEmblemSlotOpen(EmblemSlot::Change, itemUnique);
}

void GrowthRequests::RequestEmblemSlotInit(uint64_t itemUnique) {
    RequestEmblemSlotOpen(EmblemSlot::Reset, itemUnique);
}

// Unlike SinSu_QuickSlot, the slot is sent as it comes, counted from 0.
void GrowthRequests::RequestEmblemOptionGacha(int slotIdx, int emblemIdx, uint64_t itemUnique) {
    CP_EMBLEM_OPTION_GACHA packet;
    packet.i32Slot = slotIdx;
    packet.i32EmblemIndex = emblemIdx;
    packet.i64ItemUnique = itemUnique;
    Requests::Send(packet, UILock::Emblem, "CM_EMBLEM_OPTION_GACHA : {} / {} / {}", slotIdx, emblemIdx, itemUnique);
}

void GrowthRequests::RequestEmblemCombine(const List<int64_t>& combineList) {
    CP_EMBLEM_COMBINE packet;
    packet.Fill(packet.i32EmblemCombineIndex, combineList);
    Requests::Send(packet, UILock::Emblem, "CM_EMBLEM_COMBINE : ");
}

// The order of the arguments matters: swapped, the emblems would move the other way. Both are
// 64-bit numbers, so the compiler won't notice.
void GrowthRequests::SendEmblemSuccession(uint64_t uTagetUnique, uint64_t uMaterialUnique) {
    CP_EMBLEM_SUCCESSION packet;
    packet.i64TargetItemUnique = uTagetUnique;
    packet.i64MaterialItemUnique = uMaterialUnique;
    Requests::Send(packet, UILock::Emblem, "CM_EMBLEM_SUCCESSION : {} / {}", uTagetUnique, uMaterialUnique);
}

// --- Stones

void GrowthRequests::EightStoneCombine(const List<int>& _Info) {
    CP_EightStone_Combine packet;
    packet.Fill(packet.EightStone_Info, _Info);
    Requests::Send(packet, Requests::NoLock, "CM_EIGHTSTONE_COMBINE");
}
// Builds the array of EightStoneCombine from a struct, so the older window needn't know how stones
// and offerings are laid out in it. There must not be more kinds of stones than order.Kinds has
// room for, and each offering must be a valid place in both Offerings and
// KnownItem::StoneOfferings.
void GrowthRequests::OlderStoneCombine(const Dictionary<int, int>& stones, const std::set<int>& offerings) {
    OlderStoneOrder order;
    int kinds = 0;
    // Kinds are packed from the front, in the order in which the dictionary gives them: two of
    // stone 5 and then one of stone 8 become Kinds[0] = {5, 2} and Kinds[1] = {8, 1}.
    for (const auto& [stone, count] : stones) order.Kinds[kinds++] = {stone, count};
    // Offerings, in contrast, keep their places: for {0, 2} the entry at 1 stays as it was
    // created.
    for (const int place : offerings) order.Offerings[place] = KnownItem::StoneOfferings[place];
    CP_EightStone_Combine packet;
    // Copies the struct bit by bit, so the order of its members is the order in the message. It
    // compiles only while both types have the same size and can be copied trivially; change them
    // together.
    packet.EightStone_Info = std::bit_cast<decltype(packet.EightStone_Info)>(order);
    Requests::Send(packet, Requests::NoLock, "CM_EIGHTSTONE_COMBINE");
}

void GrowthRequests::EightStoneRegist(int iType, const List<int>& id) {
    CP_EightStone_Regist packet;
    packet.type = iType;
    packet.Fill(packet.id, id);
    Requests::Send(packet, UILock::EightStoneRegist, "CM_EIGHTSTONE_REGIST : {}", iType);
}

// Switches the board before the server agrees, so the client shows the choice without delay, and
// goes back if the request ends in another way than with an answer.
void GrowthRequests::EightStoneSet(int board, const std::function<void()>& refused) {
    if (MustWaitFor(CP_EightStone_Set::ProtocolId)) return; // it isn't sure yet which one a refusal would bring back
    CP_EightStone_Set packet;
    packet.iEightStoneSet = board;
    // Sets the new board and keeps the old one in a single step. Going from board 1 to 2, `before`
    // is 1 and the game already uses 2.
    const int before = std::exchange(Game().eightStone_SetType, board);
    // The sending lambda refers to packet and board, which are locals, so it may only run during
    // this call. The other one can run long after it, and therefore holds its own copies of
    // `before` and `refused`.
    Requests::Ask(
        *Game().networkMain, [&] { Requests::Send(packet, Requests::NoLock, "CM_EIGHTSTONE_SET : {}", board); },
        [before, refused](RequestEnd how) {
            // Every end but Answered counts as a refusal. The old board is put back first, so that
            // `refused` already sees it; the check is needed because the default is an empty
            // function, and calling that would throw.
            if (how == RequestEnd::Answered) return;
            Game().eightStone_SetType = before;
            if (refused) refused();
        });
}

void GrowthRequests::RegistZodiacStone(int place, int stone) {
    CP_EQUIP_ZODIACSTONE packet;
    packet.i32EquipType = place;
    packet.i32EquipZodiacStone = stone;
    Requests::Send(packet, UILock::EquipZodiacStone, "CM_EQUIP_ZODIACSTONE : {} / {}", place, stone);
}

// Gives no place numbers, so a stone's position in the list is its place.
void GrowthRequests::AllAutoEquipZodiacStone(const List<int>& index) {
    CP_ALL_EQUIP_ZODIACSTONE packet;
    packet.Fill(packet.i32EquipZodiacStone, index);
    Requests::Send(packet, UILock::AutoEquipZodiacStone, "CM_ALL_EQUIP_ZODIACSTONE : ");
}

// Shares its lock with RegistZodiacStone, though that one equips and this one combines.
void GrowthRequests::SynthesisZodiac(const List<int>& array) {
    CP_ZODIACSTONE_COMBINE packet;
    packet.Fill(packet.i32CombineIndex, array);
    Requests::Send(packet, UILock::EquipZodiacStone, "CM_ZODIACSTONE_COMBINE : ");
}

void GrowthRequests::SendZodiacSlotIndex(int index) {
    CP_ZODIAC_UPGRADE packet;
    packet._i32UpgradeSlot = index;
    Requests::Send(packet, Requests::NoLock, "CM_ZODIAC_UPGRADE : {}", index);
}

// --- Tablets

void GrowthRequests::RegistMapae(int iType, int unique, int slotIdx) {
    CP_MAPAE packet;
    packet.i32RequestType = iType;
    packet.i32MapaeIndex = unique;
    packet.i32MapaeSlotIndex = slotIdx;
    Requests::Send(packet, UILock::Mapae, "CM_MAPAE : {} / {} / {}", iType, unique, slotIdx);
}

void GrowthRequests::ScrapAllMapae(const List<int>& mapaeList) {
    CP_MAPAE_AUTO packet;
    packet.FillStart(packet.i32MapaeDecompositionIndex, mapaeList);
    // The count is that of the caller's list: for three tablets it is 3, whatever the size of the
    // array in the packet.
    packet.i32ScrapCount = mapaeList.Count();
    Requests::Send(packet, UILock::Mapae, "CM_MAPAE_AUTO : {}", mapaeList.Count());
}

void GrowthRequests::MapaeGrowUp(int type, int mapaeIdx, int stationIdx) {
    CP_MAPAE_UPGRADE packet;
    packet.i32RequestType = type;
    packet.i32MapaeIndex = mapaeIdx;
    packet.i32StationIndex = stationIdx;
    Requests::Send(packet, UILock::Mapae, "CM_MAPAE_UPGRADE : {} / {} / {}", type, mapaeIdx, stationIdx);
}

// The tablet that is improved has its own field; the list holds only those that are used up for
// it.
void GrowthRequests::MapaeEvolution(int mapaeIdx, const List<int>& materialMapaeIdx, int stationIdx) {
    CP_MAPAE_EVOLUTION packet;
    packet._i32MainMapeIndex = mapaeIdx;
    packet.Fill(packet._i32MaterialIndex, materialMapaeIdx);
    packet._i32StationIndex = stationIdx;
    Requests::Send(packet, UILock::Mapae, "CM_MAPAE_EVOLUTION : {} / {}", mapaeIdx, stationIdx);
}

void GrowthRequests::SendMapaeSlotEnchant(uint32_t index) {
    CP_MAPAE_SLOT_ENCHANT packet;
    packet.i32SubSlotIndex = index;
    Requests::Send(packet, Requests::NoLock, "CM_MAPAE_SLOT_ENCHANT : {}", index);
}

// --- Soul fires

void GrowthRequests::SendSoulFireEnchant(int Type, int GroupIndex, int Stap) {
    CP_SOULFIRE_ENFORCE packet;
    packet._i32Type = Type;
    packet._i32SoulFireNumber = GroupIndex;
    packet._i32EnforceNumber = Stap;
    Requests::Send(packet, UILock::SoulFire);
}

void GrowthRequests::SendSoulFireOnOff(bool on) {
    CP_SOULFIRE_ONOFF packet;
    packet._i32Type = on;
    Requests::Send(packet, UILock::SoulFireOnOff);
}

// Detail describes all fires at once. To switch a single one, the caller must pass the bits of the
// others along as well.
void GrowthRequests::SendSoulFireDetail(int Detail) {
    CP_SOULFIRE_DETAIL_ONOFF packet;
    packet._bSoulFireDetailOnOff = Detail;
    Requests::Send(packet, UILock::SoulFireDetail, "CM_SOULFIRE_DETAIL_ONOFF  : {}", Detail);
}

// --- Relics and meridians

void GrowthRequests::RestoreRelic(int relicIdx, int iMaterialIndex, int iType) {
    CP_RELICS_OPEN packet;
    packet.i32RelicsIndex = relicIdx;
    packet.i32MaterialIndex = iMaterialIndex;
    packet.i32Type = iType;
    // RelicOpen is a different lock from Relic_Open, which SendGyeongMaekOpen uses; the names are
    // easily mixed up.
    Requests::Send(packet, UILock::RelicOpen, "CM_RELICS_OPEN : {} / {} / {}", relicIdx, iMaterialIndex, iType);
}

void GrowthRequests::SendRelicHunnap(const List<int>& materialIndexes, const List<int>& materialCounts) {
    if (MustWaitFor(CP_RELIC_HUNNAP::ProtocolId)) return; // the answer doesn't say what was offered
    // Starts empty, or tributes of the last offer would remain among those of this one.
    Game().askedTributes.Clear();
    // An index of 0 is an unused place and isn't remembered, though the packet gets both lists
    // with such places included. Indexes {301, 0, 305} with counts {2, 0, 1} leave 301 with 2 and
    // 305 with 1. materialCounts must be at least as long as materialIndexes, since both are read
    // at the same i.
    for (int i = 0; i < materialIndexes.Count(); ++i)
        if (materialIndexes[i] != 0) Game().askedTributes.Set(materialIndexes[i], materialCounts[i]);
    CP_RELIC_HUNNAP packet;
    packet.FillStart(packet.iMaterialIndex, materialIndexes);
    packet.FillStart(packet.iMaterialCount, materialCounts);
    Requests::Send(packet, UILock::Relic_Hunnap, "CM_RELIC_HUNNAP : ");
}

void GrowthRequests::SendGyeongMaekList() {
    Requests::Send(CP_GYEONGMAEK_LIST(), Requests::NoLock, "CM_GYEONGMAEK_LIST : ");
}

void GrowthRequests::SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup) {
    CP_GYEONGMAEK packet;
    packet._i32Type = iType;
    packet._i32Group = iGroup;
    packet._i32SubGroup = iSubGroup;
    Requests::Send(packet, UILock::Relic_Open, "CM_GYEONGMAEK :   Type{} HighGroup : {}LowGroup : {}", iType, iGroup,
                   iSubGroup);
}
