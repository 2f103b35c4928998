// Puts the best tablets into all slots: first those for the player's own class, by grade and step, then others.
#include "ui/growth/tablets/MapaeInfoCon.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/RunDown.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/tablets/MapaeRegistIcon.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static constexpr float CoolTime = 3;

// Whether a tablet is made for this class. classes: its iMapae_Job.
static bool IsFor(int classes, JOB_TYPE job) {
    enum { Fighting = 1, Shooting = 2, Magic = 3 };
    switch (job) {
    case JOB_TYPE::SWORDMAN:
    case JOB_TYPE::FIGHTER: return classes == Fighting;
    case JOB_TYPE::ARCHER:
    case JOB_TYPE::GUNNER: return classes == Shooting;
    case JOB_TYPE::MAGICIAN:
    case JOB_TYPE::MONK:
    case JOB_TYPE::DOCTOR: return classes == Magic;
    default: return false;
    }
}

void MapaeInfoCon::ClickAllAutoEquip() {
    if (Clock::RealTime() < fRefreshCoolTime) return ToastWords("MapaeInfoCon.ClickAllAutoEquip.394.60");
    fRefreshCoolTime = Clock::RealTime() + CoolTime;
    Start(RunDown(Image_CoolTime, fRefreshCoolTime, CoolTime));
    registMapae.Clear();
    mapaeSlot.Clear();
    mapaeCnt = 0;
    for (int rank = Tablets::BestRank; rank > 0; --rank) Collect(rank, true);
    for (int rank = Tablets::BestRank; rank > 0 && mapaeCnt < iregistCnt; --rank) Collect(rank, false);
    for (const MapaeRef& tablet : registMapae)
        for (int i = 0; i < tablet->iMapae_Cnt && mapaeSlot.Count() < iregistCnt; ++i)
            mapaeSlot.Add(tablet->iMapae_Index);
    EquipAll();
}

void MapaeInfoCon::Collect(int rank, bool isSameJob) {
    constexpr int BestStep = 5;
    subRegistMapae.Clear();
    const Dictionary<int, List<MapaeRef>> steps = GetMapaeIndexWithRank(rank, isSameJob);
    for (int step = BestStep; step > 0 && !steps.Empty(); --step) {
        if (const List<MapaeRef>* tablets = steps.Find(step)) GetEachRegistIndex(*tablets);
        if (mapaeCnt >= iregistCnt) break;
    }
    subRegistMapae.Sort([](const MapaeRef& a, const MapaeRef& b) {
        const int first = a->iMapae_OptionStatValue[0], second = b->iMapae_OptionStatValue[0];
        return first != second ? first > second : a->iMapae_Index > b->iMapae_Index;
    });
    registMapae.AddRange(subRegistMapae);
}
Dictionary<int, List<MapaeRef>> MapaeInfoCon::GetMapaeIndexWithRank(int rank, bool isSameJob) const {
    Dictionary<int, List<MapaeRef>> steps;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const List<int>* ofRank = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_RankEach.Find(rank);
    if (!own || !ofRank) return steps;
    for (const auto& [index, tablet] : Game().dicMapae_HoldData) {
        const auto* row = Tablets::RowOf(index);
        if (row && ofRank->Contains(index) && IsFor(row->iMapae_Job, own->_Job) == isSameJob)
            steps.Ensure(row->iMapae_Step).Add(tablet);
    }
    return steps;
}
void MapaeInfoCon::GetEachRegistIndex(const List<MapaeRef>& tablets) {
    for (const MapaeRef& tablet : tablets) {
        subRegistMapae.Add(tablet);
        mapaeCnt += tablet->iMapae_Cnt;
    }
}

// Empties all slots first, then fills them.
void MapaeInfoCon::EquipAll() {
    struct Change {
        ENUM_MAPAE_REQUEST_TYPE What;
        int Tablet, Place;
    };
    List<Change> changes, equips;
    for (int i = 0; i < std::min(iregistCnt, mapaeSlot.Count()) && List_MapaeSlot[i]->CanSlotRegist(); ++i) {
        const int tablet = Game().listMapae_RegistData[i];
        if (tablet != 0) changes.Add({ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_UNEQUIP, tablet, i});
        equips.Add({ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP, mapaeSlot[i], i});
    }
    changes.AddRange(equips);
    isAutoEquipActivating = true;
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
                                    isAutoEquipActivating = false;
                                    Restart(Obj_EquipedEff);
                                    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->SetScrollData();
                                }});
}
