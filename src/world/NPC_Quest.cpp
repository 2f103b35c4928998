// Shows which NPCs the player's quests are about: by a mark over the head and the colour of the name.
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "map/EffectEndEvent.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

namespace {
using Quest = _TextData_QuestInfo_New;

// The marks, by the names with which SetNameColor is told of them. No sprite has such a name: MarkNamed knows what each
// mark looks like. Speaks: the NPC has something to say. Sought: a goal sends the player to it. StoryQuestion stands
// for both, where the row of the quest wants that.
constexpr const char *StorySpeaks = "Icon_QuestProcessMark", *StorySought = "Icon_QuestProcessMark01",
                     *StoryQuestion = "Icon_QuestProcessMark_Question_Yellow";
constexpr const char *SideSpeaks = "Icon_QuestProcessMark_Blue", *SideSought = "Icon_QuestProcessMark01_Blue",
                     *SideDone = "Icon_QuestProcessMark_Question_Blue"; // its reward waits here
constexpr const char *SpecialSpeaks = "Icon_QuestProcessMark_Special",
                     *SpecialSought = "Icon_QuestProcessMark01_Special";

struct Mark {
    const char *Name, *Icon; // the icon's sprite; null keeps it
    Color Shade;
    NPC_QuestType Lasting, Flashing;
    const char* Sound;
};

const Mark* MarkNamed(const std::string& name) { // null for an empty name
    static const Color yellow{1, 0.933f, 0.6f, 1}, blue{0.5f, 1, 1, 1};
    static const Color special = TextColours::GetColorByHexadecimal(TextColours::OfQuest(QuestType_New::Special));
    using enum NPC_QuestType;
    constexpr const char *first = "EFF_Sound_Quest_Icon_1", *second = "EFF_Sound_Quest_Icon_2";
    static const Mark marks[] = {
        {StorySpeaks, "Icon_Mark1", yellow, YellowQuest, YellowQuest, first},
        {StorySought, "Icon_Mark2", yellow, YellowQuest, YellowQuest, second},
        {SideSpeaks, "Icon_Mark1", blue, BlueQuest, BlueQuest, first},
        {SideSought, "Icon_Mark2", blue, BlueQuest, BlueQuest, second},
        {SpecialSpeaks, "Icon_Mark1", special, BlueQuest, BlueQuest, first},
        {SpecialSought, "Icon_Mark2", special, BlueQuest, BlueQuest, second},
        {StoryQuestion, nullptr, {}, YellowQuest, YellowQuest, second},
        {SideDone, nullptr, {}, BlueQuest, BlueQuestion, second},
    };
    for (const Mark& mark : marks)
        if (name == mark.Name) return &mark;
    return nullptr;
}

// The target of a quest can depend on the player's class.
int TargetOf(const QuestTargetInfo& target) {
    Ref<PC> own = OwnCharacter();
    int place = own ? static_cast<int>(own->Job()) - 1 : 0;
    return target.iQuest_Goal_Target.Has(place) ? target.iQuest_Goal_Target[place] : 0;
}

// Whether the quest asks for a talk with this NPC that the player hasn't had yet.
bool SendsToTalkWith(const Quest& quest, int npc) {
    for (int i = 0; i < quest.List_QuestTarget.Count(); ++i)
        if (const QuestTargetInfo& target = quest.List_QuestTarget[i];
            target.iQuest_Goal_Type == static_cast<int>(GoalType::Talk) && TargetOf(target) == npc &&
            !TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(quest.iQuest_Index, i))
            return true;
    return false;
}

// These steps of the story lead to somebody whom their goals don't name. The stand-in tables in content/ have side
// quests with these numbers, so it never happens with them.
bool IsUnnamedTarget(int quest, int npc) {
    struct Step {
        int Quest, Npc;
    };
    constexpr Step steps[]{{1006, 60}, {1007, 2}, {1008, 2}};
    return std::ranges::any_of(steps, [&](const Step& step) { return step.Quest == quest && step.Npc == npc; });
}

const TextData_QuestInfo& QuestTable() {
    return TextDataHolder::GetTextData_QuestInfo();
}

// Whether the story goes on with a quest that this NPC offers.
bool OffersStory(const QuestData_Main& data, int npc) {
    const Quest* quest = QuestTable().Find(data.iQuestIndex);
    return data.iQuestIndex != 0 && !data.bProgress && quest && quest->iQuest_OfferNpcIdx == npc;
}

// The NPC's mark for the main quest; empty without one.
std::string MainQuestMark(const QuestData_Main& data, const _TextData_NPCInfo_New& row) {
    const Quest* quest = QuestTable().Find(data.iQuestIndex);
    if (data.iQuestIndex == 0 || !quest) return {};
    int npc = row.iNPC_Index;
    if (!data.bProgress) return OffersStory(data, npc) ? StorySpeaks : "";
    bool speaks = row.Dic_OnQuest_TalkIndexList.Contains(quest->iQuest_Index);
    if (!speaks && !SendsToTalkWith(*quest, npc) && !IsUnnamedTarget(quest->iQuest_Index, npc)) return {};
    if (quest->iEFFOnOff == 1) return StoryQuestion;
    return speaks ? StorySpeaks : StorySought;
}

std::string SubQuestMark(int npc) {
    for (const auto& [index, data] : Game().dic_RegistSubQuestData) {
        const Quest* quest = QuestTable().Find(index);
        if (!quest) continue;
        if (QuestTable().IsClear(*data)) {
            if (quest->iQuest_RewardNpcIdx == npc) return SideDone;
        } else if (SendsToTalkWith(*quest, npc))
            return SideSought;
    }
    return {};
}

// Whether the player has finished this quest or is doing it.
bool IsKnown(int quest) {
    const GameMain& game = Game();
    return QuestTable().HasDone(quest) || game.dic_RegistSubQuestData.Contains(quest) ||
           (game.specialQuest && game.specialQuest->iQuestIndex == quest);
}

// The NPC's mark for quests that it offers; empty if there is none or the player can't take more.
std::string OfferMark(int npc) {
    const GameMain& game = Game();
    const bool isSpecialUnderWay = game.specialQuest && game.specialQuest->bProgress;
    for (const auto& [index, quest] : QuestTable().m_dicTextData_QuestInfo_New) {
        const QuestType_New type{quest->iQuest_Type};
        const bool isSpecial = type == QuestType_New::Special;
        if ((!isSpecial && type != QuestType_New::Sub) || IsKnown(index)) continue;
        const bool isLikeUnderWay = isSpecial ? isSpecialUnderWay : game.IsGroupTaken(*quest);
        // A quest of this kind is under way, so this one isn't offered. Still, the person whom it is about has a mark.
        if (isLikeUnderWay) {
            if (!SendsToTalkWith(*quest, npc)) continue;
            return isSpecial ? SpecialSought : SideSought;
        }
        if (quest->iQuest_OfferNpcIdx != npc || !QuestTable().CheckQuestCondition_New(index)) continue;
        if (isSpecial) return SpecialSpeaks;
        return game.HasRoomForSideQuest() ? SideSpeaks : "";
    }
    return {};
}
} // namespace

bool IsWantedBy(const QuestData_Main& data, int npc) {
    const Quest* quest = QuestTable().Find(data.iQuestIndex);
    if (data.iQuestIndex == 0 || !data.bProgress || !quest) return false;
    for (const auto& [key, talk] : quest->Dic_Exception_TalkList)
        if (talk._i32_NpcIndex == npc) return true;
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i) {
        const QuestTargetInfo& target = quest->List_QuestTarget[i];
        bool isKill = target.iQuest_Goal_Type == static_cast<int>(GoalType::Kill) && TargetOf(target) == npc;
        bool isGet =
            target.iQuest_Goal_Type == static_cast<int>(GoalType::Get) && target.iQuest_InnerGoal_Target == npc;
        if ((isKill || isGet) && CountOf(data, i) < target.iQuest_Goal_Var) return true;
    }
    return false;
}

bool IsOnlyForTraining(const Ref<Clickable>& object) {
    const Ref<NPC> npc = object.As<NPC>();
    return npc && npc->Row() && npc->Row()->Type() == NpcType::TrainingDummy && !npc->CheckMainQuestTarget_New();
}

void NPC::SetNpcQuestUI_New() {
    FieldNews::RoleChanged.Fire(*this);
    QuestContainer->SetActive(false);
    const auto* row = Row();
    if (!row) return;
    std::string mark = Game().mainQuest ? MainQuestMark(*Game().mainQuest, *row) : "";
    if (mark.empty()) mark = SubQuestMark(row->iNPC_Index);
    if (mark.empty()) mark = OfferMark(row->iNPC_Index);
    SetNameColor(mark);
}

// Why the player looks out for this NPC. Its name then shows even while it isn't selected.
enum class Sought { No, ByQuest, ByHunt };
static Sought WhySought(const NPC& npc, const _TextData_NPCInfo_New& row) {
    if (npc.isQuestTarget) return Sought::ByQuest;
    return Game().listTargetHuntNPCIndexs.Contains(row.iNPC_Index) ? Sought::ByHunt : Sought::No;
}
bool NPC::IsNamedAnyway(const _TextData_NPCInfo_New& row) const {
    return WhySought(*this, row) != Sought::No || row.CheckType_ShowNPCNameAnyWay();
}

// The dead keep their name for a moment, see DisAppear.
void NPC::ShowName(bool isChosen) {
    const auto* row = Row();
    if (!row || deadOrAlive == DeadOrAlive::DEAD) return;
    const bool isInBossBar = isChosen && row->HasBossBar();
    const bool isNamed = IsNamedAnyway(*row) || (row->HasFunction() ? row->iNPC_NameView == 0 : isChosen);
    GridLayoutGroup->SetActive(isNamed && !isInBossBar);
}

static Color NameColourOf(Sought why) {
    switch (why) {
    case Sought::ByQuest: return ColourOfPrey;
    case Sought::ByHunt: return {1, 0.537f, 0, 1};
    default: return Color::White;
    }
}

void NPC::SetNameColor(const std::string& strIcon) {
    const auto* row = Row();
    if (!row) return;
    ShowQuestMark(strIcon, *row);
    if (DisAppearRoutine) return;
    ColourName(*row);
    const Ref<PlayerControl> control = Game().playerControl;
    ShowName(control && control->GetClickedTarget() == Ref<NPC>(this));
}

void NPC::ShowQuestMark(const std::string& icon, const _TextData_NPCInfo_New& row) {
    Stop(effCoroutine);
    effCoroutine = nullptr;
    SetOffAllQuestFX();
    const Mark* mark = MarkNamed(icon);
    QuestContainer->SetActive(mark != nullptr);
    if (mark) {
        if (mark->Icon) {
            Image_QuestIcon->SetSpriteName(mark->Icon);
            Image_QuestIcon->SetColor(mark->Shade);
        }
        SetOnQuestFX(mark->Lasting, QuestEffectType::One);
        if (Object().ActiveInHierarchy())
            Start(effCoroutine, QuestEffCor(mark->Flashing, QuestEffectType::Two, mark->Sound));
    }
    Button_Icon->SetActive(row.strNPC_Icon != "0" && !mark);
}

void NPC::ColourName(const _TextData_NPCInfo_New& row) {
    isQuestTarget = CheckMainQuestTarget_New();
    Text_Name->SetColor(NameColourOf(WhySought(*this, row)));
}

bool NPC::CheckMainQuestTarget_New() {
    const int npc = FirstShape::Of(*this);
    GameMain& game = Game();
    for (const auto& [index, request] : game.dic_RegistRequestData) {
        if (!request->_bProgress || request->_bClear) continue;
        const auto* row = TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(request->_i32Index);
        if (row && row->_i32Targetindex == npc && request->_i32ProcessValue < row->_i32TargetValue) return true;
    }
    if (game.specialQuest && IsWantedBy(*game.specialQuest, npc)) return true;
    if (game.mainQuest && IsWantedBy(*game.mainQuest, npc)) return true;
    for (const auto& [index, quest] : game.dic_RegistSubQuestData)
        if (IsWantedBy(*quest, npc)) return true;
    return false;
}

bool NPC::IsSoughtForQuest() {
    const auto& story = Game().mainQuest;
    const int npc = FirstShape::Of(*this);
    if (story && story->bProgress) return IsWantedBy(*story, npc);
    return (story && OffersStory(*story, npc)) || CheckMainQuestTarget_New();
}

Routine NPC::QuestEffCor(NPC_QuestType questType, QuestEffectType effectType, std::string soundEffName) {
    for (;;) {
        co_await Seconds(OnEffInterval);
        SetOnQuestFX(questType, effectType);
        if (!Game()._bUIOpened) PlaySoundAt(Object().Position(), soundEffName);
        co_await Seconds(OffEffInterval);
        SetOffQuestFX(questType, effectType);
    }
}

void NPC::SetOnQuestFX(NPC_QuestType questType, QuestEffectType effectType) {
    Ref<SceneObject>& effect = CurQuestFX(questType, effectType);
    if (!effect && Game().EffectPoolManager)
        effect = Game().EffectPoolManager->OutPool(GetQuestString(questType, effectType), Button_QuestIcon);
    if (!effect) return;
    if (const Ref<EffectEndEvent> end = effect->GetComponent<EffectEndEvent>())
        end->WaitTime = 0; // lasts as long as the mark
    effect->SetActive(true);
}

static void PutAway(Ref<SceneObject>& effect) {
    if (effect && GameMain::Instance && Game().EffectPoolManager) Game().EffectPoolManager->Pool(effect);
    effect = nullptr;
}
void NPC::SetOffQuestFX(NPC_QuestType questType, QuestEffectType effectType) {
    PutAway(CurQuestFX(questType, effectType));
}
void NPC::SetOffAllQuestFX() {
    for (Ref<SceneObject>& effect : QuestFXs) PutAway(effect);
}

std::string NPC::GetQuestString(NPC_QuestType questType, QuestEffectType effectType) {
    // Of each kind of mark: while it lasts, and while it flashes.
    static constexpr const char* names[][2] = {{"01", "02"}, {"03", "04"}, {"Q01", "Q02"}, {"Q03", "Q04"}};
    const auto type = static_cast<size_t>(questType), step = static_cast<size_t>(effectType);
    if (type >= std::size(names) || step >= std::size(names[0])) return {};
    return fmt::format("EFF_Quest_icon_{}", names[type][step]);
}
