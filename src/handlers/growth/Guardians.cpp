// Guardians and transformations that the player owns: their lists, shortcuts and looks, and the synthesis of new ones.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/state/NewPieces.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "ui/growth/guardians/SpiritAnswers.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/synthesis/SynthesisPages.h"

// Keeps the guardians and transformations that the player owns in two dictionaries keyed by index.
// The full lists clear and refill them, single messages then change a count, experience or
// awakening step, and entries that the client's tables don't know are left out. Complete
// collections are worked out again after the holdings change, except where the server reports them
// itself. The results of synthesis, scrap, growth and looks go on to SpiritAnswers, which shows
// them.
template <typename Info>
static Dictionary<int, int> ReadNature(const Info& wire) {
    Dictionary<int, int> stats;
    // A pair counts only if both its stat and its value are above 0: stats {5, 0, 7} with values
    // {10, 3, 0} leave just 5 with 10.
    for (int i = 0; i < wire.iSinsungStat.Count(); ++i)
        if (wire.iSinsungStat[i] > 0 && wire.iSinsungVar[i] > 0) stats.Set(wire.iSinsungStat[i], wire.iSinsungVar[i]);
    return stats;
}

// --- Lists of what the player owns

// Reads all guardians or transforms. What the client doesn't know is left out. The steps stand in the same order.
template <typename Data, typename Infos, typename Steps>
static void TakeAll(Dictionary<int, std::shared_ptr<Data>>& held, const Spirits& known, const Infos& sent,
                    const Steps& steps) {
    held.Clear();
    for (int i = 0; i < sent.Count(); ++i) {
        const int index = sent[i].iIndex;
        if (!known.Find(index)) continue;
        // If an index comes twice, the first entry stays and the repeat is only logged.
        if (held.Contains(index)) {
            Log::Info("Error Key : {}", index);
            continue;
        }
        const auto spirit = std::make_shared<Data>(sent[i]);
        // Read at the place in the message, not at the place among the held ones, so skipped
        // entries don't shift the steps. The list of steps must be at least as long as the one
        // sent.
        spirit->_i32AwakeStep = steps[i]._i32AwakeStep;
        spirit->dic_SinSungStat = ReadNature(sent[i]);
        held.Add(index, spirit);
        Log::Info("Key : {}", index);
    }
}
void GrowthPackets::ReceiveSinsuList(const SP_SinSu_List& packet) {
    GameMain& game = Game();
    game._iSinsu_SkinIndex = packet.i32SinsuSkinIndex;
    game._iTransform_SkinIndex = packet.i32AvatarSKinIndex;
    TakeAll(game.dicSinSu_HoldData, Spirits::Guardians(), packet.stSinsuList, packet.stSinsuAwakenList);
    // Has to follow TakeAll, because it judges by the guardians held now. The same order holds for
    // the transformations below.
    SetSinSuSuJibAttain();
    TakeAll(game.dicTransform_HoldData, Spirits::Transforms(), packet.stTransformList, packet.stTransformAwakenList);
    SetTransformSuJibAttain();
}
// Older servers send this list. They know neither awakenings nor a divine nature, so the guardians have none.
static void ReceiveOlderGuardians(const SP_SINSULIST& packet) {
    auto& held = Game().dicSinSu_HoldData;
    // Only guardians are replaced. This list brings no transformations, so those stay as they are.
    held.Clear();
    for (const SinsuInfo& sent : packet._ArrSinsuId)
        if (Spirits::Guardians().Find(sent.iIndex)) held.Set(sent.iIndex, std::make_shared<SinSuData>(sent));
}

// The player has another number of one of them.
void GrowthPackets::ReceiveSinsu(const SP_SinSu& packet) {
    const int index = packet.iSinsuIndex;
    const bool isGuardian = packet.iType == SpiritKind::Guardian;
    // Every kind other than Guardian is treated as a transformation here.
    const Spirits& spirits = isGuardian ? Spirits::Guardians() : Spirits::Transforms();
    const enum_UICon window = isGuardian ? enum_UICon::UICon_Suho : enum_UICon::UICon_Transform;
    if (!spirits.Find(index)) return;
    // Must be asked before SetCount, which would make the index look as if it had been held
    // already.
    const bool isNew = !spirits.Held(index);
    // What is stored is the number that SynthesisPages gives back for the server's count, not the
    // count itself.
    spirits.SetCount(index, SynthesisPages::ServerCounted(window, index, packet.iCount));
    if (isNew && isGuardian) NewPieces::Reward_Suho(index);
    if (isNew && !isGuardian) NewPieces::Add(window, {index});
    // The server itself tells which collections of transforms are complete: see ReceiveSinsuCollect.
    if (isGuardian) SetSinSuSuJibAttain();
    SpiritAnswers::ShowCount(packet.iType);
}

void GrowthPackets::ReceiveSinsuCollect(const SP_SinSu_Collect& packet) {
    // Transformations are only noted. For guardians the completed collection is also shown.
    if (packet.iType == SpiritKind::Transform) return AddTransformSuJibAttain(packet.iSinsuCollectIndex);
    if (packet.iType != SpiritKind::Guardian) return;
    AddSinSuSuJibAttain(packet.iSinsuCollectIndex);
    SpiritAnswers::ShowCollected(packet.iSinsuCollectIndex);
}

void GrowthPackets::ReceiveSinsuQuickSlot(const SP_SinSu_QuickSlot& packet) {
    if (TellIfRefused(packet.iResult)) return;
    List<int>& slots = Game().listSinSu_QuickSlot;
    slots.Clear();
    // An unknown guardian becomes 0 instead of being left out, so the later ones keep their slots:
    // {4, 999, 6} with 999 unknown gives {4, 0, 6}.
    for (int guardian : packet.iQuickSinsuList)
        slots.Add(GuardianTable().m_dicTextData_SinSuInfo.Contains(guardian) ? guardian : 0);
    News::Tell(Refresh::Guardians);
}

// --- Synthesis, scrap, looks

void GrowthPackets::ReceiveSinSuCombine(const SP_SinSu_Combine& packet) {
    // The window is told of the refusal too, besides the message to the player.
    if (TellIfRefused(packet.iResult)) return SpiritAnswers::RefuseJoining(packet.iType);
    SpiritAnswers::ShowJoined(packet.iType, ListOf(packet.iResultSinSu));
}

void GrowthPackets::ReceiveSinsuScrap(const SP_SINSUSCRAP& packet) {
    if (!TellIfRefused(packet._i32Result)) {
        // This message brings only the gain, so it is added. ReceiveSinsuGrow brings the whole
        // store and replaces it. Handling one scrap twice would count it twice.
        Game().petexp += packet._i32RewardPetExp;
        News::Tell(Refresh::Coins);
    }
    // Runs after a refusal as well, so the whole packet with its result is handed over.
    SpiritAnswers::ShowScrapped(packet);
}

void GrowthPackets::ReceiveSinsuGrow(const SP_SINSUGROW& packet) {
    const bool givesExperience = packet._i32Type == GuardianGrowth::GiveExperience;
    if (TellIfRefused(packet._i32Result)) {
        // Only giving experience has a refusal of its own to show. For other types the general
        // message is enough.
        if (givesExperience) SpiritAnswers::RefuseExperience(packet._i32Result);
        return;
    }
    Game().petexp = packet._i32PetExp;
    News::Tell(Refresh::Coins);
    const auto guardian = Game().dicSinSu_HoldData.Get(packet._i32SinsuId);
    if (!guardian) return; // only the experience in the store has changed
    // A copy of the whole record, since the lines below change the held one in place. With a
    // second pointer, before and after would show the same values.
    const auto before = std::make_shared<SinSuData>(*guardian);
    guardian->_i32Exp = packet._i32Exp;
    guardian->_i32AwakeStep = packet._i32Star;
    if (packet.IsAnswer()) SpiritAnswers::ShowInList(packet._i32SinsuId);
    if (givesExperience) SpiritAnswers::ShowExperience(before, guardian);
    if (packet._i32Type == GuardianGrowth::Rise) SpiritAnswers::ShowRise(before, guardian);
}

void GrowthPackets::ReceiveSkinChange(const SP_SKIN_EQUIP& packet) {
    const int skin = packet.i32Index;
    // Any result other than 0 refuses the look, negative ones too, and the old look stays.
    if (packet.i32Result != 0) return TellInRed(packet.i32Result);
    // 0 takes the look off, which makes no sound.
    if (skin != 0) Game().SoundEffect("Sound_UI_Check");
    const bool isGuardian = packet.i32Type == SpiritKind::Guardian;
    // Needed because the choice below knows just two cases and would store an unknown kind as a
    // transformation's look.
    if (!isGuardian && packet.i32Type != SpiritKind::Transform) return;
    (isGuardian ? Game()._iSinsu_SkinIndex : Game()._iTransform_SkinIndex) = skin;
    SpiritAnswers::ShowLook(packet.i32Type, skin);
}

// ReceiveOlderGuardians stands among the members as a plain function. It fills the same dictionary
// as ReceiveSinsuList, so whichever list comes last counts.
static const Receives<&GrowthPackets::ReceiveSinsuList, ReceiveOlderGuardians, &GrowthPackets::ReceiveSinsu,
                      &GrowthPackets::ReceiveSinsuCollect, &GrowthPackets::ReceiveSinsuQuickSlot,
                      &GrowthPackets::ReceiveSinSuCombine, &GrowthPackets::ReceiveSinsuScrap,
                      &GrowthPackets::ReceiveSinsuGrow, &GrowthPackets::ReceiveSkinChange>
    guardiansMessages;
