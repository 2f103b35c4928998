// Awakenings: of the own character, node by node, and of his guardians and transformations, step by step. Also the
// meditation.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Collections.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/enums/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_Awakening.h"
#include "ui/growth/awakening/UICon_Awakening.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/UICon_Confirm_Awaken.h"
#include "ui/growth/meditation/UICon_Meditation.h"

namespace {
// False if the player doesn't own this guardian or transformation.
template <typename Held>
bool Awaken(Held& held, const SP_AWAKENING_TRY& packet, enum_UICon kind) {
    // The entry is the stored record itself. Its step is changed before the window is told,
    // because the window gets only the index and not the new step.
    const auto entry = held.Get(packet.i32Index);
    if (!entry) return false;
    entry->_i32AwakeStep = packet.i32Step;
    if (const auto window = Visible<SpiritWindow>(kind)) window->Info().UpdateListItem(packet.i32Index);
    return true;
}
bool AwakenHeld(const SP_AWAKENING_TRY& packet) {
    // The type is a plain number from the server. A number other than these two ends in the
    // default branch and is treated like something the player doesn't own.
    switch (enum_AwakenType{packet.i32Type}) {
    case enum_AwakenType::Sinsu: return Awaken(Game().dicSinSu_HoldData, packet, enum_UICon::UICon_Suho);
    case enum_AwakenType::Transform: return Awaken(Game().dicTransform_HoldData, packet, enum_UICon::UICon_Transform);
    default: return false;
    }
}
} // namespace

// Pages can share a group of nodes, and each of them then tells the whole group: the first telling is enough.
void GrowthPackets::ReceiveAllAwakeningData(const SP_AllAwakeningData& packet) {
    auto& states = Game().Dic_AwakeningData;
    // The message describes all pages, so the old states are dropped first. Otherwise the check
    // for nodes that are there already would keep their old values.
    states.Clear();
    for (const AwakeningData& page : packet._awakeningDatas) {
        const int group = page._i32Group;
        // Group 0 marks an unused entry.
        if (group == 0) continue;
        const auto nodes = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(group);
        // A group that the client's tables lack is logged and skipped; the pages after it are
        // still read.
        if (!nodes) {
            Log::Info("NetworkProcess - ReSetAwakeningData Error 서버에서 받은 각성 페이지가 클라에는 없는 페이지 :{}",
                      group);
            continue;
        }
        const List<int>& list = nodes->_i32List_AwakeIndex_beContained_OnGroup;
        // Bit i of the page's number is the state of the i-th node in the group's list. With the
        // number 5, binary 101, and the nodes 40, 41 and 42, the states become 1, 0 and 1. The
        // smaller of the two lengths keeps the loop inside both the list and the bits that a page
        // has.
        for (int i = 0; i < std::min(list.Count(), AwakeningData::Nodes); ++i) {
            if (states.Contains(list[i]))
                Log::Info("NetworkProcess - ReSetAwakeningData : node {} is there already", list[i]);
            else
                states.Add(list[i], static_cast<int>(page._ui64BegyengIndex >> i & 1));
        }
    }
}

// If the attempt fails, the node stays as it was.
void GrowthPackets::ReceiveTryAwake(const SP_TryAwake& packet) {
    const bool isOpen = !TellIfRefused(packet._i32Result);
    // The row is looked up first so that an index without a row can't create an entry in the
    // states.
    if (const auto* row =
            TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Get(packet._i32Awakening_NodeIndex)) {
        // Ensure gives a reference into the stored states, so the assignment below changes the
        // state itself. It is also reached after a failed attempt, which then assigns nothing.
        int& state = Game().Dic_AwakeningData.Ensure(row->_i32Index);
        if (isOpen) state = AwakeningData::GetBegyengStateValue(true);
    }
    // A visible window gets both results, success and failure. Without it only a success needs the
    // toast, since TellIfRefused has already told the player of a failure.
    if (const auto window = Visible<UICon_Awakening>(enum_UICon::UICon_Awakening))
        window->ReserveServer_AwakeningResult(isOpen, packet._i32Awakening_NodeIndex);
    else if (isOpen)
        ToastWords("UI.Awake.Opened", true);
}

// --- Guardians and transformations

void GrowthPackets::ReceiveAwakenTry(const SP_AWAKENING_TRY& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // If nothing that the player owns was changed, the open question isn't told of a result
    // either.
    if (!AwakenHeld(packet)) return;
    if (const auto question = Visible<UICon_Confirm_Awaken>(enum_UICon::UICon_Confirm_Awaken))
        question->TryResult(packet.i32Type, packet.i32Index);
}

void GrowthPackets::ReceiveAwakenPoint(const SP_AWAKENING_POINT& packet) {
    // The news carries no number, so the points have to be stored before it is sent.
    Game()._iAwakenPoint = packet.i32AwakenPoint;
    News::Tell(Refresh::Points);
}

// --- Meditation

void GrowthPackets::ReceiveMeditationPoint(const SP_MEDITATION_POINT& packet) {
    Game()._iMeditationPoint = packet.i32MeditationPoint;
    News::Tell(Refresh::Points);
}

void GrowthPackets::ReceiveMeditationTry(const SP_MEDITATION_TRY& packet) {
    const bool isRefused = TellIfRefused(packet.i32Result);
    // Find gives a pointer to the step of this tab, or null. An unknown tab is ignored and gets no
    // new entry.
    if (!isRefused)
        if (int* step = Game().Dic_MeditationStep.Find(packet.i32Meditation_Tap)) *step = packet.i32MeditationStep;
    // The window is looked up after the step has been stored. The refusal was told above, so it
    // reaches the player without the window too, and one of the two calls below runs if the window
    // is there.
    const auto window = Visible<UICon_Meditation>(enum_UICon::UICon_Meditation);
    if (window && isRefused) window->MeditationFailResult();
    if (window && !isRefused) window->MeditationTryResult();
}

static const Receives<&GrowthPackets::ReceiveAllAwakeningData, &GrowthPackets::ReceiveTryAwake,
                      &GrowthPackets::ReceiveAwakenTry, &GrowthPackets::ReceiveAwakenPoint,
                      &GrowthPackets::ReceiveMeditationPoint, &GrowthPackets::ReceiveMeditationTry>
    awakeningMessages;
