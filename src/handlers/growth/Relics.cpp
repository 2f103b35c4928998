// Relics and their parts, the energy that they cost, and the offerings that bring energy.
#include "handlers/growth/GrowthPackets.h"

#include "game/News.h"
#include "game/records/Growth.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/PackedNumber.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/growth/relics/UICon_Relics.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/relics/RelicOblationCon.h"
#include "ui/older/relics/RelicRegistCon.h"

namespace {
const TextData_RelicPartsInfo& Parts() {
    return TextDataHolder::GetTextData_RelicPartsInfo();
}

void SetOpen(int relic, bool isOpen) {
    Game().dicRelic_HoldData.Set(relic, std::make_shared<RelicData>(RelicData{relic, isOpen}));
}
void SetPart(int part, int option) {
    const auto held = std::make_shared<RelicPartsData>();
    held->iRelicParts_Index = part;
    held->iRelic_Option = option;
    Game().dicRelicParts_HoldData.Set(part, held);
}

// Two bits for the option of each part; 0: the part isn't open.
void ReadRelic(int relic, uint32_t packed) {
    List<int>& options = Game().dic_Relics.Ensure(relic);
    SetOpen(relic, packed != 0);
    const auto* parts = Parts().m_dicRelicPartsMapping.Find(relic);
    if (!parts) return;
    constexpr int BitsOfPart = SP_RELICS_LIST::BitsOfPart, PartsTold = 32 / BitsOfPart;
    for (int i = 0; i < parts->Count(); ++i) {
        const int option = i < PartsTold ? PackedNumber{i * BitsOfPart, BitsOfPart}.In(packed) : 0;
        options.Add(option);
        if (option > 0) SetPart((*parts)[i]->iRelicParts_Index, option);
    }
}

void ReadClimaxes(const SP_RELICS_LIST& packet) {
    auto& climaxes = Game().dicRelicParts_ClimaxData;
    for (const auto& [part, row] : Parts().m_dicTextData_RelicPartsInfo) climaxes.Set(part, 0);
    for (int relic = 0; relic < packet.Relics; ++relic) {
        const auto* parts = Parts().m_dicRelicPartsMapping.Find(relic + 1);
        if (!parts) continue;
        for (int i = 0; i < std::min(parts->Count(), packet.PartsOfRelic); ++i) {
            const int value = packet.GetClimaxValue(relic, i);
            int* climax = climaxes.Find((*parts)[i]->iRelicParts_Index);
            if (value != 0 && climax) *climax = value;
        }
    }
}

void OpenPart(int part, int option) {
    const _TextData_RelicPartsInfo* row = Parts().m_dicTextData_RelicPartsInfo.Get(part);
    if (!row) return;
    List<int>* options = Game().dic_Relics.Find(row->iRelic_Index);
    const int place = row->iRelicMaterial_Index - 1;
    if (options && options->Has(place)) (*options)[place] = option;
    SetPart(part, option);
    SetOpen(row->iRelic_Index, true);
}
} // namespace

void GrowthPackets::ReceiveRelicList(const SP_RELICS_LIST& packet) {
    GameMain& game = Game();
    game.dic_Relics.Clear();
    game.dicRelic_HoldData.Clear();
    game.dicRelicParts_HoldData.Clear();
    game.dicRelicParts_ClimaxData.Clear();
    for (int i = 0; i < packet.i32RelicsIndexList.Count() && packet.i32RelicsIndexList[i] != 0; ++i)
        ReadRelic(packet.i32RelicsIndexList[i], static_cast<uint32_t>(packet.i64RelicsList[i]));
    ReadClimaxes(packet);
}

static void ShowTry(const SP_RELICS_OPEN& packet, int oldOption) {
    if (const Ref<UICon_Relics> window = RelicWindow()) window->ReceiveEnchantResult(packet, oldOption);
}
static void RestoreTried(const SP_RELICS_OPEN& packet) {
    const int part = packet.i32RelicsIndex;
    const auto held = Game().dicRelicParts_HoldData.Get(part);
    const int oldOption = held ? held->iRelic_Option : 0;
    const bool isRestored = packet.i32Result == SUCCESS;
    if (isRestored) OpenPart(part, packet.i32RelicsOption);
    if (RelicRegistCon::SetRestoreResult(part, packet.i32Result, held != nullptr))
        return; // the request came from the older window, which shows the result itself
    TellIfRefused(packet.i32Result);
    ShowTry(packet, isRestored ? oldOption : 0);
}
static void ClimaxTried(const SP_RELICS_OPEN& packet) {
    if (packet.i32Result == ENUM_ALL_ERROR_RELICS_FAIL)
        ToastWords("UI.RELIC_CLIMAX.FAIL"); // only the climax has failed; the relic stays restored
    else if (!TellIfRefused(packet.i32Result))
        Game().dicRelicParts_ClimaxData.Set(packet.i32RelicsIndex, packet.i32RelicsOption);
    ShowTry(packet, 0);
}
void GrowthPackets::ReceiveRelecOpen(const SP_RELICS_OPEN& packet) {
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
    Game().relicEnergy = packet.iHunnapPoint;
    News::Tell(Refresh::Coins);
}

// Sets how many of a tribute the player can still offer.
static void SetTribute(int tribute, int count) {
    auto& offerings = Game().dicRelicTribute_HoldData;
    const Ref<BadgeManager> badges = OlderBadges();
    if (count < 1) {
        offerings.Remove(tribute);
        if (!badges) return;
        badges->list_Badge_RelicTributeID.Remove(tribute);
        badges->CheckRelicDots();
    } else if (const auto held = offerings.Get(tribute)) {
        held->iRelicTribute_Cnt = count;
    } else {
        offerings.Add(tribute, std::make_shared<RelicTributeData>(RelicTributeData{tribute, count}));
        if (badges) badges->GetRelicTribute(tribute);
    }
}
void GrowthPackets::ReceiveHunnap(const SP_HUNNAP& packet) {
    SetTribute(packet.iHunnapIndex, packet.iHunnapCount);
}

void GrowthPackets::ReceiveRelicHunnap(const SP_RELIC_HUNNAP& packet) {
    if (TellIfRefused(packet.iResult)) return;
    for (const auto& [tribute, count] : Game().askedTributes)
        if (const auto held = Game().dicRelicTribute_HoldData.Get(tribute))
            SetTribute(tribute, held->iRelicTribute_Cnt - count);
    Game().askedTributes.Clear();
    RelicOblationCon::ShowOffered();
}

static const Receives<&GrowthPackets::ReceiveRelicList, &GrowthPackets::ReceiveRelecOpen,
                      &GrowthPackets::ReceiveRelecEnergy, &GrowthPackets::ReceiveRelicHunnapPoint,
                      &GrowthPackets::ReceiveHunnap, &GrowthPackets::ReceiveRelicHunnap>
    relicsMessages;
