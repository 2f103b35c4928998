// Guardians and transformations that the player owns: their lists, shortcuts and looks, and the synthesis of new ones.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/Growth.h"
#include "game/state/NewPieces.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"
#include "ui/growth/synthesis/SynthesisPages.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuCombineCon.h"

namespace {
const auto& Transforms() {
    return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo;
}

template <typename Info>
Dictionary<int, int> ReadNature(const Info& wire) {
    Dictionary<int, int> stats;
    for (int i = 0; i < wire.iSinsungStat.Count(); ++i)
        if (wire.iSinsungStat[i] > 0 && wire.iSinsungVar[i] > 0) stats.Set(wire.iSinsungStat[i], wire.iSinsungVar[i]);
    return stats;
}

template <typename Panel>
void ShowSynthesis(enum_UICon window, RewardType kind, const SP_SinSu_Combine& packet) {
    if (const auto panel = PartOf<Panel>(window)) panel->SynthesisNetworkResult(ListOf(packet.iResultSinSu));
    Game().networkMain->AskForFailures(kind);
}

void ShowSkin(enum_UICon kind, int skin) {
    const auto window = Opened<SpiritWindow>(kind);
    if (!window) return;
    window->AppearanceCon->SetSkinIndex(skin);
    window->Info().SetSkinItem();
}

void ListForSynthesis(enum_UICon kind) {
    const auto window = Opened<SpiritWindow>(kind);
    if (window && window->CurrentPage() == SpiritWindow::Page::Synthesis) window->Info().ListAgain();
}
} // namespace

// --- Lists of what the player owns

static void TakeGuardians(const SP_SinSu_List& packet) {
    auto& held = Game().dicSinSu_HoldData;
    held.Clear();
    for (int i = 0; i < packet.stSinsuList.Count(); ++i) {
        const SinsuInfo& wire = packet.stSinsuList[i];
        const int index = wire.iIndex;
        if (!GuardianTable().m_dicTextData_Each_SinSuInfo.Contains(index) || held.Contains(index)) continue;
        const auto guardian = std::make_shared<SinSuData>(wire);
        guardian->_i32AwakeStep = packet.stSinsuAwakenList[i]._i32AwakeStep;
        guardian->dic_SinSungStat = ReadNature(wire);
        held.Add(index, guardian);
    }
}
static void TakeTransforms(const SP_SinSu_List& packet) {
    auto& held = Game().dicTransform_HoldData;
    held.Clear();
    for (int i = 0; i < packet.stTransformList.Count(); ++i) {
        const TransInfo& wire = packet.stTransformList[i];
        const int index = wire.iIndex;
        if (!Transforms().Contains(index)) continue;
        if (held.Contains(index)) {
            Log::Info("Error Key : {}", index);
            continue;
        }
        const auto transform = std::make_shared<TransformData>();
        transform->iTransform_Index = index;
        transform->iTransform_Cnt = wire.iCount;
        transform->iItemIndex = wire.iSinsungItemIndex;
        transform->_i32AwakeStep = packet.stTransformAwakenList[i]._i32AwakeStep;
        transform->dic_SinSungStat = ReadNature(wire);
        held.Add(index, transform);
        Log::Info("Key : {}", index);
    }
}

void GrowthPackets::ReceiveSinsuList(const SP_SinSu_List& packet) {
    Game()._iSinsu_SkinIndex = packet.i32SinsuSkinIndex;
    Game()._iTransform_SkinIndex = packet.i32AvatarSKinIndex;
    TakeGuardians(packet);
    SetSinSuSuJibAttain();
    TakeTransforms(packet);
    SetTransformSuJibAttain();
}

void GrowthPackets::ReceiveSinsuList(const SP_SINSULIST& packet) {
    auto& held = Game().dicSinSu_HoldData;
    held.Clear();
    for (const SinsuInfo& wire : packet._ArrSinsuId)
        if (GuardianTable().m_dicTextData_Each_SinSuInfo.Contains(wire.iIndex))
            held.Set(wire.iIndex, std::make_shared<SinSuData>(wire));
}

static void CountGuardian(GrowthPackets& process, int index, int count) {
    auto& guardian = Game().dicSinSu_HoldData.Ensure(index);
    const bool isNew = !guardian;
    if (isNew) guardian = std::make_shared<SinSuData>();
    guardian->iSinSu_Index = index;
    guardian->iSinSu_Cnt = SynthesisPages::BesideLaid(enum_UICon::UICon_Suho, index, count);
    if (isNew) NewPieces::Reward_Suho(index);
    process.SetSinSuSuJibAttain();
    ListForSynthesis(enum_UICon::UICon_Suho);
}
// The server itself tells which collections of transforms are complete: see ReceiveSinsuCollect.
static void CountTransform(int index, int count) {
    auto& transform = Game().dicTransform_HoldData.Ensure(index);
    const bool isNew = !transform;
    if (isNew) transform = std::make_shared<TransformData>();
    transform->iTransform_Index = index;
    transform->iTransform_Cnt = SynthesisPages::BesideLaid(enum_UICon::UICon_Transform, index, count);
    if (isNew) NewPieces::Add(enum_UICon::UICon_Transform, {index});
    ListForSynthesis(enum_UICon::UICon_Transform);
}
void GrowthPackets::ReceiveSinsu(const SP_SinSu& packet) {
    const int index = packet.iSinsuIndex;
    const bool isGuardian = packet.iType == SpiritKind::Guardian;
    if (isGuardian && GuardianTable().m_dicTextData_Each_SinSuInfo.Contains(index))
        CountGuardian(*this, index, packet.iCount);
    if (!isGuardian && Transforms().Contains(index)) CountTransform(index, packet.iCount);
}

void GrowthPackets::ReceiveSinsuCollect(const SP_SinSu_Collect& packet) {
    if (packet.iType == SpiritKind::Transform) return AddTransformSuJibAttain(packet.iSinsuCollectIndex);
    if (packet.iType != SpiritKind::Guardian) return;
    AddSinSuSuJibAttain(packet.iSinsuCollectIndex);
    if (const auto& root = Game().PlayUIManager_) root->SinSuCollection(packet.iSinsuCollectIndex);
}

void GrowthPackets::ReceiveSinsuQuickSlot(const SP_SinSu_QuickSlot& packet) {
    if (TellIfRefused(packet.iResult)) return;
    List<int>& slots = Game().listSinSu_QuickSlot;
    slots.Clear();
    for (int guardian : packet.iQuickSinsuList)
        slots.Add(GuardianTable().m_dicTextData_SinSuInfo.Contains(guardian) ? guardian : 0);
    News::Tell(Refresh::Guardians);
}

// --- Synthesis, scrap, looks

void GrowthPackets::ReceiveSinSuCombine(const SP_SinSu_Combine& packet) {
    using enum enum_UICon;
    if (const auto older = SinSuCombineCon::TakeAnswer(packet.iType)) {
        if (!TellIfRefused(packet.iResult)) older->TakeJoined(ListOf(packet.iResultSinSu));
        return;
    }
    if (TellIfRefused(packet.iResult)) {
        if (const auto drawn = Visible<UICon>(UICon_Gacha)) drawn->Close();
        return;
    }
    if (packet.iType == SpiritKind::Guardian) ShowSynthesis<SuhoSynthesisCon>(UICon_Suho, RewardType::Suho, packet);
    if (packet.iType == SpiritKind::Transform)
        ShowSynthesis<TransformSynthesisCon>(UICon_Transform, RewardType::Transform, packet);
}

void GrowthPackets::ReceiveSinsuScrap(const SP_SINSUSCRAP& packet) {
    if (!TellIfRefused(packet._i32Result)) {
        Game().petexp += packet._i32RewardPetExp;
        News::Tell(Refresh::Coins);
    }
    List<int> items, counts;
    for (int i = 0; i < packet._i32Arr_ItemIndex.Count(); ++i)
        if (packet._i32Arr_ItemIndex[i] != 0) {
            items.Add(packet._i32Arr_ItemIndex[i]);
            counts.Add(packet._i32Arr_ItemCount[i]);
        }
    if (const auto panel = PartOf<Control_SuhoGrow_Restart>(enum_UICon::UICon_Suho); panel && IsShown(panel))
        panel->ClickRestartResult(packet._i32Result, items, List<bool>::Sized(items.Count()), counts,
                                  packet._i32RewardPetExp);
}

using Guardian = std::shared_ptr<SinSuData>;

static void ShowExperience(UICon_Suho& window, const SP_SINSUGROW& packet, const Guardian& before,
                           const Guardian& now) {
    window.Info().UpdateListItem(packet._i32SinsuId);
    if (const auto panel = window.Object().GetComponentInChildren<Control_SuhoGrow_Grow>(true))
        panel->ClickGrowResult(packet._i32Result, before, now);
}
// before: the guardian before the attempt; null if the server has refused it.
static void ShowRise(UICon_Suho& window, int guardian, const Guardian& before, const Guardian& now) {
    const auto panel = window.Object().GetComponentInChildren<Control_SuhoGrow_GrowStar>(true);
    if (!panel) return;
    window.Info().UpdateListItem(guardian);
    if (before) panel->ClickGrowResult(before, now);
}

void GrowthPackets::ReceiveSinsuGrow(const SP_SINSUGROW& packet) {
    using namespace GuardianGrowth;
    const int kind = packet._i32Type;
    const Guardian guardian = Game().dicSinSu_HoldData.Get(packet._i32SinsuId);
    Guardian before; // stays null if the server refuses
    if (!TellIfRefused(packet._i32Result)) {
        Game().petexp = packet._i32PetExp;
        News::Tell(Refresh::Coins);
        if (guardian) {
            before = std::make_shared<SinSuData>(*guardian);
            guardian->_i32Exp = packet._i32Exp;
            guardian->_i32AwakeStep = packet._i32Star;
        }
    }
    const auto window = Visible<UICon_Suho>(enum_UICon::UICon_Suho);
    if (window && kind == GiveExperience) ShowExperience(*window, packet, before, guardian);
    if (window && kind == Rise) ShowRise(*window, packet._i32SinsuId, before, guardian);
    if (!window && kind == Rise && before) Control_SuhoGrow_GrowStar::TellOutcome(before, guardian);
}

void GrowthPackets::ReceiveSkinChange(const SP_SKIN_EQUIP& packet) {
    const int skin = packet.i32Index;
    if (packet.i32Result != 0) return TellInRed(packet.i32Result);
    if (skin != 0) Game().SoundEffect("Sound_UI_Check");
    if (packet.i32Type == SpiritKind::Guardian) {
        Game()._iSinsu_SkinIndex = skin;
        ShowSkin(enum_UICon::UICon_Suho, skin);
    } else if (packet.i32Type == SpiritKind::Transform) {
        Game()._iTransform_SkinIndex = skin;
        ShowSkin(enum_UICon::UICon_Transform, skin);
    }
}

// ReceiveSinsuList has two versions for different packets, and the list below needs a separate name for each.
static void ReceiveOlderGuardians(const SP_SinSu_List& packet) {
    Game().networkProcess->ReceiveSinsuList(packet);
}

static void ReceiveGuardians(const SP_SINSULIST& packet) {
    Game().networkProcess->ReceiveSinsuList(packet);
}

static const Receives<ReceiveOlderGuardians, ReceiveGuardians, &GrowthPackets::ReceiveSinsu,
                      &GrowthPackets::ReceiveSinsuCollect, &GrowthPackets::ReceiveSinsuQuickSlot,
                      &GrowthPackets::ReceiveSinSuCombine, &GrowthPackets::ReceiveSinsuScrap,
                      &GrowthPackets::ReceiveSinsuGrow, &GrowthPackets::ReceiveSkinChange>
    guardiansMessages;
