// Relics and their parts, the energy that they cost, and the offerings that bring energy.
#include "handlers/growth/GrowthPackets.h"

#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/HeldPieces.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/PackedNumber.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/growth/relics/RelicAnswers.h"

namespace {
const TextData_RelicPartsInfo& Parts() {
    return TextDataHolder::GetTextData_RelicPartsInfo();
}

// Notes the option of a part; 0: the part isn't restored. Who shows relics asks for it by the relic and the part's
// place in it, by the part, or only whether the relic has any. All of that is written here, and nowhere else.
void KeepOption(const _TextData_RelicPartsInfo& part, int option) {
    GameMain& game = Game();
    // The table counts places from 1, the list from 0: material 3 is at place 2. If the relic has
    // no list yet or the place is outside it, only the two maps below are written.
    const int relic = part.iRelic_Index, index = part.iRelicParts_Index, place = part.iRelicMaterial_Index - 1;
    if (List<int>* const options = game.dic_Relics.Find(relic); options && options->Has(place))
        (*options)[place] = option;
    // Option 0 doesn't remove what the maps already hold. An entry there means restored, so a full
    // renewal has to clear them first, as ReceiveRelicList does.
    if (option == 0) return;
    game.dicRelicParts_HoldData.Set(index, std::make_shared<RelicPartsData>(RelicPartsData{index, option}));
    game.dicRelic_HoldData.Set(relic, std::make_shared<RelicData>(RelicData{relic, true}));
}

// With two bits for a part, 32 bits tell of 16 parts, and the part at i = 3 begins at bit 6. The
// list still gets a place for each part in the table.
void ReadRelic(int relic, uint32_t packed) { // packed: two bits for the option of each part
    constexpr int BitsOfPart = SP_RELICS_LIST::BitsOfPart, PartsTold = 32 / BitsOfPart;
    const auto* parts = Parts().m_dicRelicPartsMapping.Find(relic);
    const int count = parts ? parts->Count() : 0;
    // Must come before KeepOption, which writes only into a list that it finds. A relic without
    // parts in the table gets an empty list.
    Game().dic_Relics.Set(relic, List<int>::Sized(count));
    for (int i = 0; i < std::min(count, PartsTold); ++i)
        KeepOption(*(*parts)[i], PackedNumber{i * BitsOfPart, BitsOfPart}.In(packed));
}

void ReadClimaxes(const SP_RELICS_LIST& packet) {
    auto& climaxes = Game().dicRelicParts_ClimaxData;
    // Gives each part in the table an entry first, so that the Find below meets it and readers get
    // 0 where the packet tells nothing.
    for (const auto& [part, row] : Parts().m_dicTextData_RelicPartsInfo) climaxes.Set(part, 0);
    for (int relic = 0; relic < packet.Relics; ++relic) {
        // The packet's rows begin at 0, the relics at 1: row 0 belongs to relic 1.
        const auto* parts = Parts().m_dicRelicPartsMapping.Find(relic + 1);
        if (!parts) continue;
        // Bounded by both sides, as the table and the packet may differ in how many parts a relic
        // has.
        for (int i = 0; i < std::min(parts->Count(), packet.PartsOfRelic); ++i) {
            const int value = packet.GetClimaxValue(relic, i);
            int* climax = climaxes.Find((*parts)[i]->iRelicParts_Index);
            if (value != 0 && climax) *climax = value;
        }
    }
}
} // namespace

void GrowthPackets::ReceiveRelicList(const SP_RELICS_LIST& packet) {
    GameMain& game = Game();
    // All four are emptied, since the functions below only add or overwrite and would leave old
    // restored parts behind.
    game.dic_Relics.Clear();
    game.dicRelic_HoldData.Clear();
    game.dicRelicParts_HoldData.Clear();
    game.dicRelicParts_ClimaxData.Clear();
    // An index of 0 ends the list: 3, 5, 0 reads two relics. Of the 64 bits for a relic only the
    // lower 32 are used.
    for (int i = 0; i < packet.i32RelicsIndexList.Count() && packet.i32RelicsIndexList[i] != 0; ++i)
        ReadRelic(packet.i32RelicsIndexList[i], static_cast<uint32_t>(packet.i64RelicsList[i]));
    ReadClimaxes(packet);
}

static void RestoreTried(const SP_RELICS_OPEN& packet) {
    // The index in this packet is that of a part, not of a relic. The old option has to be read
    // here, because KeepOption overwrites it.
    const auto held = Game().dicRelicParts_HoldData.Get(packet.i32RelicsIndex);
    const int before = held ? held->iRelic_Option : 0;
    const _TextData_RelicPartsInfo* part = Parts().m_dicTextData_RelicPartsInfo.Get(packet.i32RelicsIndex);
    if (packet.i32Result == SUCCESS && part) {
        KeepOption(*part, packet.i32RelicsOption);
        Game().AllBuffCheck(); // the first part brings the player a lasting effect
    }
    // Called for failures too, so the answer has to tell success and refusal apart by the packet's
    // result.
    RelicAnswers::ShowRestored(packet, before);
}
static void ClimaxTried(const SP_RELICS_OPEN& packet) {
    // In an attempt of this kind the option field carries the climax value of the part.
    if (packet.i32Result == SUCCESS) Game().dicRelicParts_ClimaxData.Set(packet.i32RelicsIndex, packet.i32RelicsOption);
    RelicAnswers::ShowClimax(packet);
}
void GrowthPackets::ReceiveRelecOpen(const SP_RELICS_OPEN& packet) {
    // Any type other than Restore is handled as a climax attempt.
    if (packet.i32Type == RelicTry::Restore)
        RestoreTried(packet);
    else
        ClimaxTried(packet);
}

void GrowthPackets::ReceiveRelecEnergy(const SP_RELICS_STRENGTH& packet) {
    Game().relicEnergy = packet.i32RelicsStrength;
    News::Tell(Refresh::Coins);
}

// --- Offerings

void GrowthPackets::ReceiveRelicHunnapPoint(const SP_RELIC_HUNNAP_POINT& packet) {
    // Writes the same total as ReceiveRelecEnergy; whichever packet comes last counts.
    Game().relicEnergy = packet.iHunnapPoint;
    News::Tell(Refresh::Coins);
}

void GrowthPackets::ReceiveHunnap(const SP_HUNNAP& packet) {
    // Here the packet gives the new total, while ReceiveRelicHunnap subtracts what was offered.
    SetHeldTributes(packet.iHunnapIndex, packet.iHunnapCount);
    News::Tell(Refresh::Tributes);
}

void GrowthPackets::ReceiveRelicHunnap(const SP_RELIC_HUNNAP& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // The amounts come from what was noted as asked: with 10 held and 3 offered, 7 remain. The
    // list is emptied afterwards, or the next answer would subtract them again.
    for (const auto& [tribute, count] : Game().askedTributes) SetHeldTributes(tribute, HeldTributes(tribute) - count);
    Game().askedTributes.Clear();
    RelicAnswers::ShowOffered(); // tells first what they have brought, since the news empties the list of them
    News::Tell(Refresh::Tributes);
}

static const Receives<&GrowthPackets::ReceiveRelicList, &GrowthPackets::ReceiveRelecOpen,
                      &GrowthPackets::ReceiveRelecEnergy, &GrowthPackets::ReceiveRelicHunnapPoint,
                      &GrowthPackets::ReceiveHunnap, &GrowthPackets::ReceiveRelicHunnap>
    relicsMessages;
