// Puts the best tablets into all slots: first those for the player's own class, then others, each by grade, and within
// a grade by the first stat, in which the level counts.
#include "ui/growth/tablets/MapaeInfoCon.h"

#include "art/RankLooks.h"
#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/ClassKinds.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static constexpr float CoolTime = 3;

static bool IsFor(const _TextData_MapaeInfo& tablet, PCJob job) {
    switch (AttackOfClass(job)) {
    case WayToAttack::Melee: return tablet.iMapae_Job == tablet.Fighting;
    case WayToAttack::Ranged: return tablet.iMapae_Job == tablet.Shooting;
    case WayToAttack::Sorcery: return tablet.iMapae_Job == tablet.Magic;
    case WayToAttack::NoAttack: break;
    }
    return false;
}

void MapaeInfoCon::ClickAllAutoEquip() {
    if (TellIfResting(fRefreshCoolTime, "MapaeInfoCon.ClickAllAutoEquip.394.60")) return;
    fRefreshCoolTime = Clock::RealTime() + CoolTime;
    Start(RunDown(Image_CoolTime, fRefreshCoolTime, CoolTime));
    EquipAll();
}

// The player's tablets of this rank, by the step that the table gives them. isSameJob: those for his own class;
// otherwise all others.
static Dictionary<int, List<MapaeRef>> GetMapaeIndexWithRank(int rank, bool isSameJob) {
    Dictionary<int, List<MapaeRef>> steps;
    const Ref<PC> own = OwnCharacter();
    if (!own) return steps;
    for (const auto& [index, tablet] : Game().dicMapae_HoldData) {
        const auto* row = Tablets::RowOf(index);
        if (row && row->iMapae_Rank == rank && IsFor(*row, own->Job()) == isSameJob)
            steps.Ensure(row->iMapae_Step).Add(tablet);
    }
    return steps;
}
// The tablets of this rank that fill so many slots, with all their copies. Whole steps are added
// until there are enough; in our tables all tablets have step 1.
static List<MapaeRef> BestOfRank(int rank, bool isSameJob, int slots) {
    constexpr int BestStep = 5;
    const Dictionary<int, List<MapaeRef>> steps = GetMapaeIndexWithRank(rank, isSameJob);
    List<MapaeRef> subRegistMapae;
    for (int step = BestStep; step > 0 && slots > 0; --step)
        for (const MapaeRef& tablet : steps.Get(step)) {
            subRegistMapae.Add(tablet);
            slots -= tablet->iMapae_Cnt;
        }
    subRegistMapae.Sort([](const MapaeRef& a, const MapaeRef& b) {
        const int first = a->iMapae_OptionStatValue[0], second = b->iMapae_OptionStatValue[0];
        return first != second ? first > second : a->iMapae_Index > b->iMapae_Index;
    });
    return subRegistMapae;
}
List<int> MapaeInfoCon::mapaeSlot() const {
    const auto iregistCnt =
        static_cast<int>(std::ranges::count_if(List_MapaeSlot, [](const auto& slot) { return slot->CanSlotRegist(); }));
    List<int> best;
    for (const bool isSameJob : {true, false})
        for (const int rank : ranksFromBest)
            for (const MapaeRef& tablet : BestOfRank(rank, isSameJob, iregistCnt - best.Count()))
                for (int i = 0; i < tablet->iMapae_Cnt && best.Count() < iregistCnt; ++i)
                    best.Add(tablet->iMapae_Index);
    return best;
}

// First takes off what lies in the slots that are to be filled, and what is needed in another slot; then fills them.
void MapaeInfoCon::EquipAll() {
    struct Change {
        ENUM_MAPAE_REQUEST_TYPE What;
        int Tablet, Place;
    };
    List<Change> changes, equips;
    const List<int> best = mapaeSlot();
    const List<int>& places = Game().listMapae_RegistData;
    for (int i = 0; i < places.Count(); ++i)
        if (const int tablet = places[i]; tablet != 0 && (best.Has(i) || best.Contains(tablet)))
            changes.Add({ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_UNEQUIP, tablet, i});
    for (int i = 0; i < best.Count(); ++i) equips.Add({ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP, best[i], i});
    changes.AddRange(equips);
    const auto next = std::make_shared<int>(0);
    equipping.Start(*this, {.Next = [=] { return *next < changes.Count() ? AutoMode::GoOn() : AutoMode::End(); },
                            .Send =
                                [=] {
                                    const Change& change = changes[(*next)++];
                                    Game().networkMain->RegistMapae(ToInt(change.What), change.Tablet, change.Place);
                                },
                            .Pause = 0.15f,
                            .Ended =
                                [this] {
                                    Restart(Obj_EquipedEff);
                                    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->SetScrollData();
                                }});
}
