/*
 * Loads the table of NPCs and answers what an NPC of a given kind allows. For each row,
 * ReadTextData creates one object and passes it through the helpers, each of which fills its own
 * part from fixed columns. The icon is settled last, because it depends on the function that is
 * read in between. The questions about a kind are all handed to NpcAllows.
 */
#include "tables/quests/TextData_NPCInfo.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_NPCInfo& TextDataHolder::GetTextData_NPCInfo() {
    return Held<TextData_NPCInfo>();
}
static const TableResource npcInfo("Harvolen_NPCInfo", TextDataHolder::GetTextData_NPCInfo,
                                   &TextData_NPCInfo::ReadTextData);

namespace {
using NpcRow = _TextData_NPCInfo_New;

// The text of a cell; a cell of "0" means that there is none.
std::string OwnText(const TableRow& row, int column, const char* key) {
    // The cell only tells whether there is a text; the text itself is found by the number of the
    // NPC. For NPC 12 and PartName the key is TextData.NPCInfo.PartName.12.
    return Localization::Translate(row[column].Text() == "0" ? "0"
                                                             : fmt::format("TextData.NPCInfo.{}.{}", key, row.Id()));
}
void ReadNames(const TableRow& row, NpcRow& npc) {
    enum Column { Figure = 2, Role = 4, Icon };
    npc.strNPC_Name = Localization::Translate(fmt::format("TextData.NPCInfo.Name.{}", row.Id()));
    row.Read(Figure, npc.strNPC_NPCInfoName, npc.strNPC_NPCModelName);
    npc.strNPC_Role = OwnText(row, Role, "PartName");
    row.Read(Icon, npc.strNPC_Icon, npc.strIdle_Image);
}
void ReadSounds(const TableRow& row, NpcRow& npc) {
    enum Column { Attack = 7, AttackPercent, Others };
    row.Read(Attack, npc.strNPC_AttSound);
    // The table holds a percentage: 35 becomes 0.35. Without the cast, the division of whole
    // numbers would turn everything below 100 into 0.
    npc.strNPC_AttSound_Percent = static_cast<float>(row[AttackPercent].Int()) / 100;
    row.Read(Others, npc.fNPC_AttackSoundDelay, npc.strNPC_DieSound, npc.strNPC_HitSound);
    // Only the hit sound is emptied here; the other two sounds keep their "0".
    if (npc.strNPC_HitSound == "0") npc.strNPC_HitSound.clear();
}
void ReadTalks(const TableRow& row, NpcRow& npc) {
    enum Column { Idle1 = 12, Idle2, Others };
    npc.strNPC_IdleTalk1 = OwnText(row, Idle1, "IdleTalk1");
    npc.strNPC_IdleTalk2 = OwnText(row, Idle2, "IdleTalk2");
    int column = Others;
    // The order of these pointers is the order of columns 14 to 21. Here the cell itself goes to
    // Translate, unlike the idle talks above.
    for (std::string* talk :
         {&npc.strNPC_WalkTalk1, &npc.strNPC_WalkTalk2, &npc.strNPC_AtkTalk1, &npc.strNPC_AtkTalk2,
          &npc.strNPC_HitTalk1, &npc.strNPC_HitTalk2, &npc.strNPC_DyingTalk1, &npc.strNPC_DyingTalk2})
        *talk = Localization::Translate(std::string(row[column++].Text()));
}
// The columns with a quest, and what the NPC says while the player has that quest.
void ReadQuestTalks(const TableRow& row, NpcRow& npc) {
    enum Column { First = 27, Last = 30 };
    for (int column = First; column <= Last; ++column) {
        CellParts parts = row[column].Split();
        if (parts.Count() < 2 || parts[0].Int() == 0) continue;
        List<int>& talks = npc.Dic_OnQuest_TalkIndexList.Ensure(parts[0].Int());
        for (int i = 1; i < parts.Count(); ++i) talks.Add(parts[i].Int());
    }
}
void ReadBody(const TableRow& row, NpcRow& npc) {
    // Each name is the first column of a run, and the columns between the runs are not read. A
    // value added to a call below takes the next column, so its place matters.
    enum Column {
        Size = 31,
        Strength = 36,
        Speeds = 76,
        Drops = 81,
        Battle = 85,
        Attack = 89,
        Looks = 101,
        HitSize = 104
    };
    row.Read(Size, npc.fNPC_Scale, npc.iNPC_TileSize, npc.iNPC_Level);
    row.Read(Strength, npc.iNPC_AtkType, npc.iNPC_HP);
    row.Read(Speeds, npc.iNPC_MoveSpeed, npc.iNPC_FastMoveSpeed);
    row.Read(Drops, npc.iNPC_DropIndex);
    row.Read(Battle, npc.iNPC_BattleIndex);
    row.Read(Attack, npc.iNPC_AttackIndex);
    row.Read(Looks, npc.iNPC_Rotate, npc.iNPC_NameView);
    row.Read(HitSize, npc.iNPC_HitSize, npc.iNPC_HP_BossUI, npc.iWorldHunt_Goods);
}
} // namespace

bool TextData_NPCInfo::ReadTextData(std::string_view text) {
    m_dicTextData_NPCInfo_New.Clear();
    ReadTable(text, RowIds::SkipNegative, [this](const TableRow& row) {
        constexpr int Function = 22;
        auto* npc = NewRow<NpcRow>();
        npc->iNPC_Index = row.Id();
        ReadNames(row, *npc);
        ReadSounds(row, *npc);
        ReadTalks(row, *npc);
        row.Read(Function, npc->iNPC_Type, npc->iNPC_Function, npc->iNPC_FunctionVar, npc->iNPC_TalkIndex,
                 npc->iNPCTalkSelect_NpcIndex);
        ReadQuestTalks(row, *npc);
        ReadBody(row, *npc);
        // Has to come after the function is read, since DoesMoreThanTalk looks at it; before that
        // it is 0 and every icon would be lost.
        if (!npc->DoesMoreThanTalk()) npc->strNPC_Icon = "0";
        m_dicTextData_NPCInfo_New.Add(row.Id(), npc);
    });
    return true;
}

// A function without a button gives an empty text, and no key is looked up.
std::string TextData_NPCInfo::GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion) {
    const std::string_view button = ButtonOfNpc(ENpcFuntion);
    return button.empty() ? "" : Localization::Translate(fmt::format("TextData.NpcInfo.FuntionName.{}", button));
}

bool _TextData_NPCInfo_New::DoesMoreThanTalk() const {
    return HasFunction() && iNPC_Function != ToInt(enum_NpcFuntion::Talk);
}

// --- What its kind allows

bool _TextData_NPCInfo_New::IsFightAbleTarget() const {
    // This and the five questions below depend on iNPC_Type alone, so two NPCs of the same kind
    // get the same answers.
    return NpcAllows(Type(), NpcRule::Blows);
}
// Independent of HasBossBar, which reads a column of its own: a row may have one without the
// other.
bool _TextData_NPCInfo_New::IsBossType() const {
    return NpcAllows(Type(), NpcRule::Boss);
}
bool _TextData_NPCInfo_New::IsHitBySkills() const {
    return NpcAllows(Type(), NpcRule::Skills);
}
bool _TextData_NPCInfo_New::IsHunted() const {
    return NpcAllows(Type(), NpcRule::Hunt);
}
bool _TextData_NPCInfo_New::IsFoundBySearch() const {
    return NpcAllows(Type(), NpcRule::Search);
}
bool _TextData_NPCInfo_New::IsShared() const {
    return NpcAllows(Type(), NpcRule::Everybody);
}
