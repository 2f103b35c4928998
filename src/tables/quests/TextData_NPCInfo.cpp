#include "tables/quests/TextData_NPCInfo.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_NPCInfo& TextDataHolder::GetTextData_NPCInfo() {
    return Held<TextData_NPCInfo>();
}
static const TableResource npcInfo("Harvolen_NPCInfo", TextDataHolder::GetTextData_NPCInfo,
                                   &TextData_NPCInfo::ReadTextData);

bool TextData_NPCInfo::ReadTextData(std::string_view text) {
    m_dicTextData_NPCInfo_New.Clear();
    ReadTable(text, RowIds::SkipNegative, [this](const TableRow& row) {
        auto* npc = NewRow<_TextData_NPCInfo_New>();
        int index = npc->iNPC_Index = row.Id();
        // A cell of "0" says that there is no such text.
        auto own = [&](int column, const char* key) {
            return Localization::Translate(
                row[column].Text() == "0" ? "0" : fmt::format("TextData.NPCInfo.{}.{}", key, index));
        };
        npc->strNPC_Name = Localization::Translate(fmt::format("TextData.NPCInfo.Name.{}", index));
        row.Read(2, npc->strNPC_NPCInfoName, npc->strNPC_NPCModelName);
        npc->strNPC_Role = own(4, "PartName");
        row.Read(5, npc->strNPC_Icon, npc->strIdle_Image, npc->strNPC_AttSound);
        npc->strNPC_AttSound_Percent = static_cast<float>(row[8].Int()) / 100;
        row.Read(9, npc->fNPC_AttackSoundDelay, npc->strNPC_DieSound, npc->strNPC_HitSound);
        if (npc->strNPC_HitSound == "0") npc->strNPC_HitSound.clear();
        npc->strNPC_IdleTalk1 = own(12, "IdleTalk1");
        npc->strNPC_IdleTalk2 = own(13, "IdleTalk2");
        int column = 14;
        for (std::string* talk :
             {&npc->strNPC_WalkTalk1, &npc->strNPC_WalkTalk2, &npc->strNPC_AtkTalk1, &npc->strNPC_AtkTalk2,
              &npc->strNPC_HitTalk1, &npc->strNPC_HitTalk2, &npc->strNPC_DyingTalk1, &npc->strNPC_DyingTalk2})
            *talk = Localization::Translate(std::string(row[column++].Text()));
        row.Read(22, npc->iNPC_Type, npc->iNPC_Function, npc->iNPC_FunctionVar, npc->iNPC_TalkIndex,
                 npc->iNPCTalkSelect_NpcIndex);
        for (column = 27; column <= 30; ++column) {
            CellParts parts = row[column].Split();
            if (parts.Count() < 2 || parts[0].Int() == 0) continue;
            int quest = parts[0].Int();
            if (!npc->Dic_OnQuest_TalkIndexList.Contains(quest)) npc->Dic_OnQuest_TalkIndexList.Add(quest, {});
            for (int i = 1; i < parts.Count(); ++i) npc->Dic_OnQuest_TalkIndexList[quest].Add(parts[i].Int());
        }
        row.Read(31, npc->fNPC_Scale, npc->iNPC_TileSize, npc->iNPC_Level);
        row.Read(36, npc->iNPC_AtkType, npc->iNPC_HP);
        row.Read(76, npc->iNPC_MoveSpeed, npc->iNPC_FastMoveSpeed);
        row.Read(81, npc->iNPC_DropIndex);
        row.Read(85, npc->iNPC_BattleIndex);
        row.Read(89, npc->iNPC_AttackIndex);
        row.Read(101, npc->iNPC_Rotate, npc->iNPC_NameView);
        row.Read(104, npc->iNPC_HitSize, npc->iNPC_HP_BossUI, npc->iWorldHunt_Goods);
        if (npc->iNPC_Function == static_cast<int>(enum_NpcFuntion::None) ||
            npc->iNPC_Function == static_cast<int>(enum_NpcFuntion::Talk))
            npc->strNPC_Icon = "0";
        m_dicTextData_NPCInfo_New.Add(index, npc);
    });
    return true;
}

std::string TextData_NPCInfo::GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion) {
    const char* name = nullptr;
    switch (static_cast<int>(ENpcFuntion)) {
    case 2:
    case 3:
    case 4:
    case 5:
    case 9:
    case 10:
    case 13:
    case 14:
    case 500: name = "Store"; break;
    case 6: name = "Enchant"; break;
    case 7: name = "Restore"; break;
    case 15: name = "EventBuff"; break;
    case 100: name = "Storage"; break;
    case 101: name = "Talk"; break;
    case 300: name = "TraningBoard"; break;
    case 301: name = "TraningManagement"; break;
    case 400: name = "Select_Partisan"; break;
    case 600: name = "Castle"; break;
    default: return {};
    }
    return Localization::Translate(fmt::format("TextData.NpcInfo.FuntionName.{}", name));
}

// --- What each kind allows

namespace {
struct Allows {
    enum {
        Blows = 1,
        Skills = 2,
        Hunt = 4,
        Search = 8,
        Everybody = 16,
        Name = 32,
        Fight = Blows | Skills | Hunt | Search
    };
};

// A dummy is worth no search, and what a quest is about is left to the player's own blows. The guards of a faction are
// struck by the others.
int RulesOf(NpcKind kind) {
    using enum NpcKind;
    switch (kind) {
    case Peaceful:
    case Tree:
    case Ore: return 0;
    case Monster:
    case Elite:
    case DungeonMonster: return Allows::Fight;
    case FieldBoss:
    case SharedBoss: return Allows::Fight | Allows::Everybody | Allows::Name;
    case SharedMonster: return Allows::Fight | Allows::Everybody;
    case TrainingDummy: return Allows::Blows | Allows::Skills | Allows::Hunt | Allows::Everybody;
    case GuardOfJeongpa:
    case GuardOfSapa: return Allows::Skills | Allows::Hunt | Allows::Search;
    case SiegeTower: return Allows::Blows | Allows::Skills | Allows::Search;
    case Boss14:
    case Boss15:
    case Boss16: return Allows::Fight | Allows::Name;
    case QuestMonster: return Allows::Blows | Allows::Search;
    }
    return Allows::Skills | Allows::Search;
}
} // namespace

bool _TextData_NPCInfo_New::IsFightAbleTarget() const {
    return (RulesOf(Kind()) & Allows::Blows) != 0;
}
bool _TextData_NPCInfo_New::IsBossType() const {
    return (RulesOf(Kind()) & Allows::Name) != 0;
}
bool _TextData_NPCInfo_New::IsHitBySkills() const {
    return (RulesOf(Kind()) & Allows::Skills) != 0;
}
bool _TextData_NPCInfo_New::IsHunted() const {
    return (RulesOf(Kind()) & Allows::Hunt) != 0;
}
bool _TextData_NPCInfo_New::IsFoundBySearch() const {
    return (RulesOf(Kind()) & Allows::Search) != 0;
}
bool _TextData_NPCInfo_New::IsShared() const {
    return (RulesOf(Kind()) & Allows::Everybody) != 0;
}
