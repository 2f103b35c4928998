// Zodiac stones and eight stones: what the player owns, which stones are in use, and the results of attempts.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/Growth.h"
#include "game/state/NewPieces.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/draws/ShownDraw.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacEffectCon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Slots = 12; // the place after these twelve is for the protection stone

void CloseDraw() {
    if (const auto window = Opened<UICon>(enum_UICon::UICon_Gacha)) window->Close();
}

void RefuseJoining(int result) {
    TellRefusal(result);
    CloseDraw();
}

void AskForFailCounts() { // the counts are for both kinds of synthesis
    if (Game().SynthesisDefine_Check(RewardType::ZodiacStone))
        Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::ZodiacStone));
}

void ShowZodiacSynthesis(const std::vector<int>& made) {
    const auto panel = PartOf<ZodiacSynthesisCon>(enum_UICon::UICon_ZodiacStone);
    const auto again = [] {
        if (const auto synthesis = PartOf<ZodiacSynthesisCon>(enum_UICon::UICon_ZodiacStone)) synthesis->Synthesis();
    };
    UIManager::instance->Confirm_Gacha({.Kind = GachaType::ZODIAC,
                                        .Way = SummonType::Synthesis,
                                        .Results = List<int>(made.begin(), made.end()),
                                        .Again = again});
    if (panel) panel->SynthesisNetworkResult(made);
}
} // namespace

void ItemPackets::ReceiveZodiacStone(const SP_ZODIACSTONE& packet) {
    const int index = packet.i32Index;
    if (packet.i32Count < 0) return;
    const auto panel = PartOf<ZodiacSynthesisCon>(enum_UICon::UICon_ZodiacStone);
    const int count = panel ? panel->BesideLaid(index, packet.i32Count) : int{packet.i32Count};
    auto& held = Game().Dic_Zodiac_HoldData;
    if (const auto stone = held.Get(index)) {
        stone->iZodiacCount = count;
    } else {
        held.Add(index, std::make_shared<Zodiac_HoldInfo>(Zodiac_HoldInfo{index, count}));
        // Some copies are in the synthesis window, so the player already knows this stone.
        const bool isLaid = count != packet.i32Count;
        if (!isLaid) NewPieces::Add(enum_UICon::UICon_ZodiacStone, {index});
    }
    if (const auto window = Opened<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone)) window->RefreshList();
}

void ItemPackets::ReceiveZodiacSynthesisResult(const SP_ZODIACSTONE_COMBINE& packet) {
    if (packet.i32Result != 0) {
        Log::Info("십이지패 합성 실패. 결과 인덱스: {}", int{packet.i32Result});
        RefuseJoining(packet.i32Result);
    } else {
        ShowZodiacSynthesis(ListOf(packet.i32CombineIndex));
        AskForFailCounts();
    }
}

void ItemPackets::ReceiveZodiacEquip(const SP_EQUIP_ZODIACSTONE& packet) {
    List<int>& mounted = Game().List_Zodiac_RegistData;
    while (mounted.Count() <= Slots) mounted.Add(0);
    bool isMounted = false;
    for (int slot = 0; slot < Slots; ++slot) {
        const int stone = packet.i32EquipZodiacStone[slot];
        isMounted |= stone != 0 && stone != mounted[slot];
        mounted[slot] = stone;
    }
    const auto window = UIManager::instance->Find<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone);
    if (isMounted) {
        Game().SoundEffect("Sound_Twelve_Equip");
        if (window) window->SetEquipEffect();
    }
    const int protection = packet.i32BonusZodiacStone;
    if (mounted[Slots] != protection) {
        const auto effects = PartOf<ZodiacEffectCon>(enum_UICon::UICon_ZodiacStone);
        if (protection != 0 && effects) effects->GahoRegistEffectOnOff();
        mounted[Slots] = protection;
        if (effects) effects->SetGahoInfo();
    }
    if (window) window->RefreshEquipTab();
}

void ItemPackets::ReceiveZodiacStoneAllAutoEquip(const SP_ALL_EQUIP_ZODIACSTONE& packet) {
    if (const auto effects = PartOf<ZodiacEffectCon>(enum_UICon::UICon_ZodiacStone))
        effects->AllAutoEquipResult(ListOf(packet.i32EquipZodiacStone));
}

void ItemPackets::ReceiveZodiacSlotUpgrade(const SP_ZODIAC_UPGRADE& packet) {
    const int result = packet._i32Result, slot = packet._i32UpgradeSlot, level = packet._i32UpogradeLevel;
    Log::Info("SM_ZODIAC_UPGRADE : {} / {} / {}", result, slot, level);
    if (result != 0) TellInRed(result); // a series of attempts goes on until the player stops it
    if (const auto slots = PartOf<ZodiacStoneSlotCon>(enum_UICon::UICon_ZodiacStone))
        slots->EnchantNetworkResult(result, slot, level);
}

// --- Eight stones

void ItemPackets::ReceiveEightStone(const SP_EightStone& packet) {
    const int id = packet.id;
    int count = packet.cnt;
    const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(id);
    if (!row) return;
    if (const auto panel = PartOf<Control_EightStone_Synthesis>(enum_UICon::UICon_EightStone))
        count = panel->BesideLaid(id, count);
    auto& held = Game().dicEightStone_HoldData;
    if (const auto stone = held.Get(id)) {
        stone->iESCnt = count;
        return;
    }
    held.Add(id, std::make_shared<EightStoneData>(EightStoneData{count}));
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // The stones that a character owns when he enters the game aren't new.
    if (!own || !own->Object().ActiveSelf()) return;
    NewPieces::Add(enum_UICon::UICon_EightStone, {id});
}

// The older window if it has sent this request, so that it gets the answer; otherwise null.
static Ref<EightStoneUIContainer> TakeAnswerForOlder(uint16_t request) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<EightStoneUIContainer> window = root ? root->EightStoneUIContainer_ : nullptr;
    const bool hasAsked = window && window->Asked.TakeAnswer(request);
    return hasAsked ? window : nullptr;
}

void ItemPackets::ReceiveEightStoneCombine(const SP_EightStone_Combine& packet) {
    if (const auto older = TakeAnswerForOlder(CP_EightStone_Combine::ProtocolId)) {
        if (packet.iResult == 0) return older->CombineNetworkResult(packet.iResultStone, {});
        TellRefusal(packet.iResult);
        return;
    }
    const auto panel = PartOf<Control_EightStone_Synthesis>(enum_UICon::UICon_EightStone);
    if (packet.iResult != 0) {
        RefuseJoining(packet.iResult);
    } else {
        if (panel) panel->SynthesisNetworkResult(ListOf(packet.iResultStone));
        AskForFailCounts();
    }
}

static void ShowMounting(int result) {
    if (const auto older = TakeAnswerForOlder(CP_EightStone_Regist::ProtocolId)) {
        if (result == 0) return older->RegistResult();
        TellRefusal(result);
        return;
    }
    const auto board = PartOf<Control_EightStone_Result>(enum_UICon::UICon_EightStone);
    if (result != 0)
        Requests::Refused();
    else if (board)
        board->EightStoneResult();
}
void ItemPackets::ReceiveEightStoneRegist(const SP_EightStone_Regist& packet) {
    ShowMounting(packet.result);
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo_New);
}

static void ChangeBoard(int type) {
    const bool isWhite = type == Character::WhiteBoard;
    Game().eightStone_SetType = type;
    const bool isOpen = UIManager::instance->CheckUIActive(enum_UICon::UICon_EightStone);
    const auto board = isOpen ? PartOf<Control_EightStone_Result>(enum_UICon::UICon_EightStone) : nullptr;
    if (board && isWhite)
        board->ReceiveWhite();
    else if (board)
        board->ReceiveBlack();
    else if (const Ref<PC> own = Game()._FieldObjectManage->GetMyPC())
        own->ChangeEightStone(type);
    if (const auto screen = MainScreen(); screen && screen->Image_EightStone)
        screen->Image_EightStone->SetSprite(UIManager::instance->GetSprite(
            isWhite ? "eightstone_White" : "eightstone_Black", AtlasType::BundleIconAtlas));
}

void ItemPackets::ReceiveEightStoneSet(const SP_EightStone_Set& packet) {
    const int type = packet.iEightStoneSet;
    if (type == Character::BlackBoard || type == Character::WhiteBoard) ChangeBoard(type);
    Game()._FieldObjectManage->StatUpdate_New(packet.m_Balance);
}

static const Receives<&ItemPackets::ReceiveZodiacStone, &ItemPackets::ReceiveZodiacSynthesisResult,
                      &ItemPackets::ReceiveZodiacEquip, &ItemPackets::ReceiveZodiacStoneAllAutoEquip,
                      &ItemPackets::ReceiveZodiacSlotUpgrade, &ItemPackets::ReceiveEightStone,
                      &ItemPackets::ReceiveEightStoneCombine, &ItemPackets::ReceiveEightStoneRegist,
                      &ItemPackets::ReceiveEightStoneSet>
    stonesMessages;
