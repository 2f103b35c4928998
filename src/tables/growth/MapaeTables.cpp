/*
 * Reads the tables of the tablets: the tablets themselves, their slots, levels and collections.
 * Reading the tablets also fills the table of mounts, with one mount for each tablet. Where
 * several rows share a key, the first usually keeps the place, so the order of rows in the files
 * matters. The slot lookups combine their table with the steps that the game holds for the player.
 */
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/Columns.h"
#include "tables/growth/OlderCollections.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"

// --- Tablets

TextData_MapaeInfo& TextDataHolder::GetTextData_MapaeInfo() {
    return Held<TextData_MapaeInfo>();
}
static const TableResource mapaeInfo("Harvolen_MapaeInfo", TextDataHolder::GetTextData_MapaeInfo,
                                     &TextData_MapaeInfo::ReadTextData);

static _TextData_HorseInfo* MountOf(const _TextData_MapaeInfo& tablet) {
    auto* mount = NewRow<_TextData_HorseInfo>();
    mount->strHorse_Name = tablet.strMapae_Name;
    mount->strHorse_Icon = tablet.strMapae_Icon;
    mount->iHorse_Grade = tablet.iMapae_Rank;
    // Stats and values belong together by place: 3/5 with 10/20 gives stat 3 the value 10 and stat
    // 5 the value 20. Places that the cell left out are 0 and are skipped.
    for (int i = 0; i < tablet.iMapae_Stat.Count(); ++i)
        if (tablet.iMapae_Stat[i] != 0) mount->dicHorse_Stats.Set(tablet.iMapae_Stat[i], tablet.iMapae_StatValue[i]);
    return mount;
}

bool TextData_MapaeInfo::ReadTextData(std::string_view text) {
    *this = {};
    auto& mounts = GetTextData_HorseInfo().m_dicTextData_HorseInfo;
    // The mounts belong to another table, so the reset of this one doesn't reach them. Left in
    // place, they would collide with the ids added below when the table is read again.
    mounts.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
        // Names without a number count on from the one before: Growth is 3, Icon 4, Values 8 and
        // Scraps 9.
        enum Column { Step = 2, Growth, Icon, Stats = 7, Values, Scraps };
        auto* tablet = NewRow<Row>();
        tablet->iMapae_Index = row.Id();
        tablet->strMapae_Name = Words(fmt::format("TextData.MapaeInfo.Name.{}", row.Id()));
        tablet->iMapae_Step = row[Step].Int();
        ReadParts(row[Growth], tablet->iMapae_GrowingStepData);
        row.Read(Icon, tablet->strMapae_Icon, tablet->strMapae_Model, tablet->iMapae_Rank);
        ReadParts(row[Stats], tablet->iMapae_Stat);
        ReadParts(row[Values], tablet->iMapae_StatValue);
        row.Read(Scraps, tablet->iMapae_ScrapPart, tablet->iMapae_SubEquipReduceRate, tablet->iMapae_BroadCast,
                 tablet->iMapae_Job, tablet->iRide_CoolTime, tablet->iRide_DelayTime, tablet->strRideEffName,
                 tablet->strGetOffEffName);

        Dictionary<int, Row*>& steps = m_dicTextData_MapaeInfo.Ensure(row.Id());
        // A tablet has one row per step. If a step comes twice, the first row stays and the second
        // is only logged, since Add would throw.
        if (steps.Contains(tablet->iMapae_Step))
            Log::Error("마패의 인덱스와 레벨이 중복되는것이 있는것 같습니다 인덱스 : {} / 레벨 {}", row.Id(),
                       tablet->iMapae_Step);
        else
            steps.Add(tablet->iMapae_Step, tablet);
        // The tablet's first row in the file stands for it here, whatever its step, and the mount
        // gets its name, icon, rank and stats from that row.
        if (!m_dicTextData_MapaeInfo_Each.Contains(row.Id())) {
            m_dicTextData_MapaeInfo_Each.Add(row.Id(), tablet);
            mounts.Add(row.Id(), MountOf(*tablet));
        }
        m_dicTextData_MapaeInfo_RankEach.Ensure(tablet->iMapae_Rank).Add(row.Id());
        // Tablets and steps can share a model; the first row with it is the one found by model
        // name.
        if (!m_dicTextData_MapaeInfo_For_ModelName.Contains(tablet->strMapae_Model))
            m_dicTextData_MapaeInfo_For_ModelName.Add(tablet->strMapae_Model, tablet);
    });
}

// Goes by the rank in the tablet's first row. An unknown index gives false.
bool TextData_MapaeInfo::IsRedrawRank(int index) const {
    const Row* tablet = m_dicTextData_MapaeInfo_Each.Get(index);
    return tablet && tablet->iMapae_Rank >= Limits::LeastRedrawnGrade;
}

// --- Slots

TextData_MapaeSlotInfo& TextDataHolder::GetTextData_MapaeSlotInfo() {
    return Held<TextData_MapaeSlotInfo>();
}
static const TableResource mapaeSlotInfo("Harvolen_MapaeSlotInfo", TextDataHolder::GetTextData_MapaeSlotInfo,
                                         &TextData_MapaeSlotInfo::ReadTextData);

bool TextData_MapaeSlotInfo::ReadTextData(std::string_view text) {
    m_dicTextData_MapaeSlotInfo.Clear();
    ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Icon = 3, Type1 = 8, Type6 = 23 };
        std::optional<int> index = ParseNumber<int>(row[0].Text());
        // A row whose index isn't a number is logged and skipped, and reading goes on with the
        // next one. Its place is counted from 0, hence the 1 added for the message.
        if (!index) {
            Log::Error("TextData_MapSlotInfo Read textData Error  -  인덱스 문자 형식 오류 {}번 째 줄{}",
                       row.Place() + 1, row[0].Text());
            return;
        }
        if (*index < 0) return;
        auto* step = NewRow<_TextData_MapaeSlotInfo>();
        row.Read(0, step->iSlot_Index, step->iSlot_SlotIndex);
        // The name goes by slot, not by row, so all steps of a slot share it.
        step->iSlot_Name = Words(fmt::format("TextData.MapaeSlotInfo.Name.{}", step->iSlot_SlotIndex));
        row.Read(Icon, step->iSlot_Icon, step->iSlot_EnchantStep, step->iSlot_EnchantEffect, step->iSlot_ValuePercent,
                 step->iSlot_SuccessPercent);
        // Up to six materials of three cells each, starting at columns 8, 11, 14, 17, 20 and 23.
        // Read returns the column after the last one it took, which moves the loop on. The first
        // count of 0 ends the list, so materials behind a gap aren't read.
        for (int column = Type1; column <= Type6;) {
            int type = 0, material = 0, count = 0;
            column = row.Read(column, type, material, count);
            if (count == 0) break;
            step->iSlot_MaterialTypeList.Add(type);
            step->iSlot_MaterialList.Add(material);
            step->iSlot_MaterialValueList.Add(count);
        }
        // The key is a running number from 0, not the index in the row. Skipped rows don't use one
        // up, so the keys have no gaps.
        m_dicTextData_MapaeSlotInfo.Add(m_dicTextData_MapaeSlotInfo.Count(), step);
    });
    return true;
}
List<_TextData_MapaeSlotInfo::Material> _TextData_MapaeSlotInfo::Materials() const {
    List<Material> materials;
    // The loop in ReadTextData fills the three lists together, so they have the same length and
    // one index fits all.
    for (int i = 0; i < iSlot_MaterialTypeList.Count(); ++i)
        materials.Add({enum_CoinType{iSlot_MaterialTypeList[i]}, iSlot_MaterialList[i], iSlot_MaterialValueList[i]});
    return materials;
}
// newStep is added to the step that the player's slot has now: at step 4, a newStep of 1 looks for
// the row of step 5. The result is null if the player has no such slot or the table has no such
// step, as beyond the last one.
const _TextData_MapaeSlotInfo* TextData_MapaeSlotInfo::GetSlotInfo(int slotIndex, int newStep) const {
    const List<int>& steps = Game().listMapae_SubSlotData;
    if (!steps.Has(slotIndex)) return nullptr;
    // The keys say nothing about slot or step, so all rows have to be searched.
    for (const auto& [place, row] : m_dicTextData_MapaeSlotInfo)
        if (row->iSlot_SlotIndex == slotIndex && row->iSlot_EnchantStep == steps[slotIndex] + newStep) return row;
    return nullptr;
}
int TextData_MapaeSlotInfo::SubSlotValuePercent(int index) const {
    // The result is a whole number, so a fraction of a percent is dropped. Without a row it is -1,
    // which callers must tell apart from a percentage.
    if (const _TextData_MapaeSlotInfo* slot = GetSlotInfo(index, Present))
        return slot->iSlot_ValuePercent / slot->OnePercent;
    Log::Info("해당하는 보조슬롯의 데이터가 없습니다.");
    return -1;
}

// --- Levels

TextData_MapaeGrowupInfo& TextDataHolder::GetTextData_MapaeGrowthInfo() {
    return Held<TextData_MapaeGrowupInfo>();
}
static const TableResource mapaeGrowthInfo("Harvolen_MapaeGrowthInfo", TextDataHolder::GetTextData_MapaeGrowthInfo,
                                           &TextData_MapaeGrowupInfo::ReadTextData);

bool TextData_MapaeGrowupInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Level = 2, Material1 = 5, EvolveMaterial1 = 11, Result = 17, Stats, Values };
        auto* level = NewRow<_TextData_MapaeGrowupInfo>();
        row.Read(Level, level->iLevel, level->iIndex, level->strMapaeIcon);
        level->strMapaeName = Localization::NameOfRow(fmt::format("MapaeGrowthInfo.MapaeName.{}", row.Id()),
                                                      fmt::format("MapaeInfo.Name.{}", level->iIndex));
        int column = Material1;
        // Each material is followed by its amount: columns 5 and 6, then 7 and 8. Read hands back
        // the next column.
        for (int i = 0; i < level->iGrowUp_RequiredMaterial.Count(); ++i)
            column = row.Read(column, level->iGrowUp_RequiredMaterial[i], level->iGrowUp_RequiredValue[i]);
        // Set anew, so the evolution materials start at column 11 however many pairs came before.
        column = EvolveMaterial1;
        for (int i = 0; i < level->iGrowUp_NeedEvolveMaterial.Count(); ++i)
            column = row.Read(column, level->iGrowUp_NeedEvolveMaterial[i], level->iGrowUp_NeedEvolveMaterialValue[i]);
        level->iGrowUp_EvolveResult = row[Result].Int();
        ReadParts(row[Stats], level->iMapae_Stat);
        ReadParts(row[Values], level->iMapae_StatValue);
        // A second row for the same level says what the tablet evolves into.
        auto& levels = m_dicTextData_MapaeGrowupInfo.Ensure(level->iIndex);
        // The order of the rows decides: if tablet 7 has two rows for level 10, the first becomes
        // its level 10 and the second its evolution. The evolutions have the tablet alone as key,
        // so a tablet can have one such row; another would make Add throw.
        if (!levels.Contains(level->iLevel))
            levels.Add(level->iLevel, level);
        else
            m_dicTextData_MapaeEvolutionInfo.Add(level->iIndex, level);
    });
}

// --- Collections

TextData_MapaeCollectionInfo& TextDataHolder::GetTextData_MapaeCollectionInfo() {
    return Held<TextData_MapaeCollectionInfo>();
}
static const TableResource mapaeCollectionInfo("Harvolen_MapaeCollectionInfo",
                                               TextDataHolder::GetTextData_MapaeCollectionInfo,
                                               &TextData_MapaeCollectionInfo::ReadTextData);

bool TextData_MapaeCollectionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Tablet = 3, Steps, Stats1, Shown = 13 };
        auto* one = NewRow<_TextData_MapaeCollectionInfo>();
        row.Read(0, one->iMapaeCollection_Index, one->iMapaeCollection_Rank);
        one->iMapaeCollection_NeedMapaeIndex = row[Tablet].Int();
        one->strMapaeCollection_Name =
            Localization::NameOfRow(fmt::format("MapaeCollectionInfo.SujibName.{}", row.Id()),
                                    fmt::format("MapaeInfo.Name.{}", one->iMapaeCollection_NeedMapaeIndex));
        ReadParts(row[Steps], one->iMapaeCollection_Condition);
        // Columns 5 to 12 hold four steps, each with a cell of stats and then one of values. Both
        // reads move the column on, so their order must stay.
        for (int step = 0, column = Stats1; column < Shown; ++step) {
            ReadParts(row[column++], one->iMapaeCollection_Ability[step]);
            ReadParts(row[column++], one->iMapaeCollection_AbilityValue[step]);
        }
        one->bShow = row[Shown].Int();
        int tablet = one->iMapaeCollection_NeedMapaeIndex;
        // The key is the tablet that the collection needs, not the row's id. If several rows need
        // the same tablet, the first is kept.
        if (!m_dicTextData_MapaeCollectionInfo.Contains(tablet)) m_dicTextData_MapaeCollectionInfo.Add(tablet, one);
        m_dicTextData_MapaeCollectionGradeInfo.Ensure(one->iMapaeCollection_Rank).Add(tablet);
    });
}
