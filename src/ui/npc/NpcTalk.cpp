// What happens when the player talks to an NPC. If a quest needs this talk, the quest goes on at once. Otherwise
// everything that the NPC offers is collected: quests, and his function, such as a shop. If there is only one offer, it
// is taken at once. If there are several, the player chooses one.
#include "ui/npc/NpcTalk.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/castles/factions/UICon_ConfirmWin_SelectPartisan.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcQuests.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/camera/CameraActionInfo.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Kind = TalkSelectButton_Data_enum_Type;
using Quest = _TextData_QuestInfo_New;
using Function = enum_NpcFuntion;

const _TextData_NPCInfo_New* FindNpc(int index) {
    return TextDataHolder::GetTextData_NPCInfo().Find(index);
}
const TextData_QuestInfo& Quests() {
    return TextDataHolder::GetTextData_QuestInfo();
}
UIManager& Windows() {
    return *UIManager::instance;
}
// An entry in the dictionary can hold an empty reference, so both the entry and the object in it
// are tested.
bool IsInField(uint32_t unique) {
    const Ref<Clickable>* object = Game()._FieldObjectManage->liveFieldDic.Find(unique);
    return object && *object;
}

// --- Turning to the player

void FacePlayer(NPC& npc, const _TextData_NPCInfo_New& row) {
    // Counted in tiles on each axis by itself: an offset of (5, 5) is still near, while (6, 0) is
    // not.
    constexpr int Near = 5;
    PlayerControl& control = *Game().playerControl;
    // Cleared before the checks below, so that a player too far away, or an NPC who doesn't turn,
    // leaves no NPC marked as clicked.
    control.SetClickNpc(nullptr);
    const Ref<PC> me = OwnCharacter();
    const Int3 way = me->finaltilexy - npc.finaltilexy;
    if (std::abs(way.X) > Near || std::abs(way.Y) > Near) return;
    // On the same tile there is no direction to look in, so the player keeps the one he has.
    if (way != Int3{}) me->LookAt(npc.Object().Position());
    if (!row.TurnsToPlayer()) return;
    npc.LookAtFunction(me->Object().Position());
    control.SetClickNpc(&npc);
}

// --- Quests

// The lines that the NPC has for a running quest; null if there are none.
const List<int>* FindQuestTalk(const _TextData_NPCInfo_New& npc) {
    // The first running quest that has an entry in the NPC's row wins, in the order of
    // TakenQuests. The result points into the table row and isn't a copy.
    for (const std::shared_ptr<QuestData_Main>& held : Quests().TakenQuests())
        if (const List<int>* lines = npc.Dic_OnQuest_TalkIndexList.Find(held->iQuestIndex)) return lines;
    return nullptr;
}

std::function<void()> ClicksQuest(const Quest& quest) {
    // Only the number is captured, so the click doesn't depend on the reference passed in.
    return [index = quest.iQuest_Index] { Windows().BaseScreenUI_->questTapCon->ClickQuest(index, true); };
}

// --- What an NPC offers

class Offers {
public:
    // Keeps a reference to the table row, which has to outlive this object and also the functions
    // that keep its address (see AddTeacher).
    Offers(const _TextData_NPCInfo_New& npc, uint32_t unique) : npc(npc), unique(unique) {}

    void Add(std::string text, Kind kind, std::function<void()> act) {
        list.Add({std::move(text), std::move(act), kind});
    }
    bool OnlyTalks() const; // he does nothing else by profession
    void AddFunction();     // some do what they are for without being asked, such as a chest that opens
    void AddSideQuests();
    // Offers in the list win over `otherwise`: a plain talker who also has a side quest shows the
    // list and doesn't begin his talk by himself. If neither is set, nothing happens, as after a
    // function that has already acted within AddFunction.
    void Take() {
        if (!list.Empty())
            Windows().NpcTalkUIContainer_->Start_SelectTalk_DataSet(list, npc.iNPC_Index);
        else if (otherwise)
            otherwise();
    }

private:
    enum class Voice { None, Greets };
    // Closes the talk, and then does what the player has chosen.
    std::function<void()> Leaving(std::function<void()> act, Voice voice = Voice::None) const {
        // The Offers object is a local of NpcTalkProcess_Select and may be gone when the player
        // chooses. So the number is copied, and `this` must not be captured.
        return [act = std::move(act), voice, index = npc.iNPC_Index] {
            // Hidden before act, not after it: act may start a new talk in this same box, as Talks
            // does, and hiding it afterwards would close that talk.
            Windows().NpcTalkUIContainer_->Object().SetActive(false);
            act();
            if (voice == Voice::Greets) TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(index, true);
        };
    }
    void AddTrade(std::function<void()> act, Voice voice = Voice::None) {
        Add(Name(), Kind::Funtion, Leaving(std::move(act), voice));
    }
    std::string Name() const {
        return TextData_NPCInfo::GetNpcTalkFuntionName(static_cast<Function>(npc.iNPC_Function));
    }
    std::function<void()> Talks() const {
        // `unique = unique` copies the member. Naming it without this would capture `this`, which
        // doesn't live long enough.
        return [index = npc.iNPC_Index, unique = unique] { Windows().NormalNpcTalk(index, unique); };
    }
    void AddFaction();
    void AddTeacher();

    const _TextData_NPCInfo_New& npc;
    uint32_t unique;
    List<TalkSelectButton_Data> list;
    std::function<void()> otherwise; // what happens if there are no offers
};

// During a siege the NPC of a castle leads to it.
bool Offers::OnlyTalks() const {
    // A castle NPC counts as a plain talker in the states None and End, and also if the
    // definitions have no sieges. In any other state this returns false for him, and AddFunction
    // offers the siege window.
    const Siege_State siege = Game().Base_SiegeState;
    const bool isUnderWay =
        TextDataHolder::GetTextData_Define().HasSieges() && siege != Siege_State::None && siege != Siege_State::End;
    const Function function{npc.iNPC_Function};
    return function == Function::Talk || (function == Function::Castle && !isUnderWay);
}

void Offers::AddFunction() {
    using enum enum_UICon;
    const int index = npc.iNPC_Index;
    // Has to come before the switch, which has no case for Talk and whose Castle case relies on a
    // siege being under way.
    if (OnlyTalks()) {
        otherwise = Leaving(Talks());
        return;
    }
    const Function function{npc.iNPC_Function};
    // Asked ahead of the switch, so a function that opens a store never gets to the cases below.
    // `index` is a local and `unique` a copy, so `[=]` doesn't capture `this` here.
    if (OpensStore(function))
        return AddTrade([=, unique = unique] { Windows().UIOpen_Store(unique, index); }, Voice::Greets);
    switch (function) {
    case Function::Enchant:
        AddTrade([] { Windows().UIOpen_Upgrade(0); }, Voice::Greets);
        // With a shop in the table, this NPC makes two offers, upgrading and buying. Without one
        // he makes only the first.
        if (TextDataHolder::GetTextData_NPCShopInfo().HasShop(index))
            Add(TextData_NPCInfo::GetNpcTalkFuntionName(Function::Equip), Kind::SecondFuntion,
                Leaving([=, unique = unique] { Windows().UIOpen_Store(unique, index); }, Voice::Greets));
        break;
    case Function::Restore:
        // Whether the button is shown is asked when the player chooses, not when the offers are
        // collected. While it is hidden, the NPC just talks.
        AddTrade([talks = Talks()] {
            if (IsShown(Windows().BaseScreenUI_->Button_Restore))
                Windows().UIOpen(UICon_Restore);
            else
                talks();
        });
        break;
    case Function::Storage: AddTrade([=] { Windows().UIOpen_Storage(index); }, Voice::Greets); break;
    case Function::TraningBoard: AddTrade([] { Windows().UIOpen(UICon_Training_List); }); break;
    case Function::TraningManagement:
        AddTrade([entry = npc.iNPC_FunctionVar] { Windows().UIOpen(UICon_Training_Enter, entry); });
        break;
    case Function::Select_Partisan: AddFaction(); break;
    // Reached only during a siege, because OnlyTalks has caught the other states above.
    case Function::Castle: AddTrade([] { Windows().UIOpen(UICon_Siege); }, Voice::Greets); break;
    // These don't wait for an answer.
    case Function::EventBuff: return Windows().NormalNpcTalk(index, unique);
    // These returns leave only AddFunction. NpcTalkProcess_Select still collects side quests
    // afterwards and calls Take, so a list of quests can follow the action.
    case Function::Recovery: return Windows().UIOpen_Recovery(index);
    case Function::Treasure_Box: return Game().networkMain->Daily_Dungeon_NPC_Click(static_cast<int>(unique));
    // Any function without a case of its own ends here. AddTeacher adds nothing unless the number
    // is that of a teacher.
    default: AddTeacher();
    }
}

void Offers::AddTeacher() {
    if (!TeachesSkills(npc.iNPC_Function)) return;
    // `npc` is a reference, so `&npc` is the address of the table row and not of something inside
    // Offers. That is why the pointer may be kept until the player chooses.
    Add(Words("UI.NPC.TEACHER.LEARN"), Kind::Funtion, Leaving([row = &npc] {
            if (const auto& older = Game().PlayUIManager_) older->SkillShopOpen(row->iNPC_Index);
        }));
    // A teacher makes two offers, so the player has a choice even without any quest. This one goes
    // through FunctionNpcAction, which picks the window by the range of the function's number.
    Add(Words("UI.NPC.TEACHER.PLACES"), Kind::SecondFuntion,
        Leaving([row = &npc, unique = unique] { Windows().FunctionNpcAction(row, unique); }));
}

void Offers::AddSideQuests() {
    // Without room, no side quest is listed, not even one that OffersSideQuest would allow.
    if (!Game().HasRoomForSideQuest()) return;
    for (const auto& [index, quest] : Quests().m_dicTextData_QuestInfo_New) {
        if (!NpcQuests::OffersSideQuest(*quest, npc.iNPC_Index)) continue;
        const std::string name =
            quest->GetName() + GameMain::GetAutoTranslate("UIManager.NpcTalkProcess_Select.4991.64");
        // Unlike the offers of the NPC's function, a quest isn't wrapped in Leaving: the box isn't
        // hidden first, and no greeting is played.
        Add(TextColours::RichTextColor(TextColours::OfQuest(QuestType_New::Sub), name), Kind::Sub, ClicksQuest(*quest));
    }
}

// Players choose their faction in a quest. Later they can change it here, but not while they are in a clan.
void Offers::AddFaction() {
    const Quest* choice = Quests().m_dicTextData_SpecificQuestInfo.Get(enum_SpecificQuest::Select_Partisan);
    const int story = Game().mainQuest->iQuestIndex; // after the story's last quest, this is the number after it
    // If the quest of the choice were number 30, a player at 29 or 30 would only get the talk, and
    // one at 31 could change his faction. A story number of 0, or a table without that quest,
    // skips this test and offers the change.
    if (choice && story != 0 && choice->iQuest_Index >= story) {
        otherwise = Leaving(Talks());
        return;
    }
    AddTrade([unique = unique] {
        using enum PCPartisan_2914K;
        // Whoever isn't in Jeongpa is asked about Jeongpa, so this also holds for a player who has
        // no faction yet.
        const PCPartisan_2914K other = OwnCharacter()->partisan_2914K == Jeongpa ? Sapa : Jeongpa;
        // A null result means that nothing stands against joining. Otherwise the reason is shown,
        // and the server isn't asked.
        if (const char* refusal = CampRulesCheck::WhyNotJoin(other)) return ToastWords(refusal);
        Requests::Ask(
            Windows(), [unique] { Game().networkMain->ReQuest_Select_Partisan_CoolCheck(unique); },
            [unique](RequestEnd how) {
                // The window for the choice opens only after an answer to the first request. The
                // change itself is a second request, sent once the player has agreed.
                if (how != RequestEnd::Answered) return;
                UICon_ConfirmWin_SelectPartisan::Choose(
                    [](bool isChosen, uint32_t envoy, PCPartisan_2914K faction) {
                        if (isChosen) Game().networkMain->ReQuest_Select_Partisan(envoy, faction);
                    },
                    unique);
            });
    });
}

// --- A quest that waits for this talk

bool WaitsForTalk(const Quest& quest, int npcID) {
    // The full number of goals is passed, so a talk counts wherever it stands among them. Quests
    // of other types are never continued by a talk here.
    const auto kind = static_cast<QuestType_New>(quest.iQuest_Type);
    return (kind == QuestType_New::Main || kind == QuestType_New::Sub || kind == QuestType_New::Special) &&
           NpcQuests::WantsTalk(quest, npcID, quest.List_QuestTarget.Count());
}

// The parameters are taken by value because the routine pauses: references could point to things
// that are gone when it goes on.
Routine GoOnWith(std::shared_ptr<QuestData_Main> held, Ref<NPC> npc, uint32_t npcFUnique) {
    // Not tested for null, so the caller has to make sure that the table has this quest, as
    // NpcTalkProcess_Select does.
    const Quest& quest = *Quests().Find(held->iQuestIndex);
    const bool isMain = static_cast<QuestType_New>(quest.iQuest_Type) == QuestType_New::Main;
    const CameraTalk talk{.IsQuestDone = Quests().IsClear(*held), .Quest = held->iQuestIndex, .Npc = npcFUnique};
    UIManager& windows = Windows();
    // Without a camera action that can be loaded, a main quest falls through to the plain talk,
    // whether it is done or not. Other quests talk only while they are not done, and go to the
    // quest list once they are.
    if (isMain && CameraActionInfo::Load(quest.iCameraAction_Index)) {
        // The camera moves to the NPC, and begins the talk on its way.
        windows.Stop(windows._CameraActCo);
        windows.Start(windows._CameraActCo, windows.CameraActCo(quest.iCameraAction_Index, &npc->Object(), talk));
        // Waiting here means that the routine of the whole talk ends only when the camera action
        // has finished.
        co_await Finished(windows._CameraActCo);
    } else if (isMain || !talk.IsQuestDone)
        talk.Begin();
    else
        // Shows that the quest is done, and gives its reward.
        windows.BaseScreenUI_->questTapCon->ClickQuest(quest.iQuest_Index, false);
}
} // namespace

Routine NpcTalk::NpcTalkProcess_New(int npcID, uint32_t npcFUnique) {
    if (FindNpc(npcID) && IsInField(npcFUnique)) co_await NpcTalkProcess_Select(npcID, npcFUnique);
}

Routine NpcTalk::NpcTalkProcess_Select(int npcID, uint32_t npcFUnique) {
    const _TextData_NPCInfo_New* row = FindNpc(npcID);
    // Both are looked up and tested again, since this routine can also be started without
    // NpcTalkProcess_New.
    const Ref<NPC> npc = Game()._FieldObjectManage->liveFieldDic.Get(npcFUnique).As<NPC>();
    if (!row || !npc) co_return;
    FacePlayer(*npc, *row);

    Offers offers(*row, npcFUnique);
    // One pass does two things: quests not yet in progress become offers, and the first running
    // quest that waits for this talk takes over. In that case the offers collected so far are
    // dropped.
    for (const std::shared_ptr<QuestData_Main>& held : Quests().GetCurruntQuestList()) {
        const Quest* quest = Quests().Find(held->iQuestIndex);
        if (!quest) continue;
        if (!held->bProgress) {
            if (quest->iQuest_OfferNpcIdx == npcID)
                offers.Add(quest->GetName() + GameMain::GetAutoTranslate("UIManager.NpcTalkProcess_Select.4652.119"),
                           Kind::Main, ClicksQuest(*quest));
            continue;
        }
        if (!WaitsForTalk(*quest, npcID)) continue;
        co_await GoOnWith(held, npc, npcFUnique);
        co_return;
    }
    // What he has to say about a running quest comes before all offers.
    if (offers.OnlyTalks() && FindQuestTalk(*row)) {
        NormalNpcTalk(npcID, npcFUnique);
        co_return;
    }
    // The order of these calls is the order of the list: main quests from the loop, then the
    // function, then side quests.
    offers.AddFunction();
    offers.AddSideQuests();
    offers.Take();
}

// --- The plain talk of an NPC

// hears: is called with the last line, once it has been read.
static void TellAboutQuest(const List<int>& lines, void (NpcTalkUIContainer::*hears)(int line)) {
    NpcTalkUIContainer& box = *Windows().NpcTalkUIContainer_;
    box.NpcTalkStart_Many(lines, [&box, hears, last = lines.Empty() ? 0 : lines.Last()] { (box.*hears)(last); });
}
// Tries three sources in turn and uses the first that has something: the lines for a running
// quest, the greeting, and the first plain line in the table. If none has anything, no talk
// begins.
void NpcTalk::NormalNpcTalk(int npcIndex, uint32_t npcFUnique) {
    const _TextData_NPCInfo_New* npc = FindNpc(npcIndex);
    if (!npc) return;
    NpcTalkUIContainer& box = *Windows().NpcTalkUIContainer_;
    if (const List<int>* lines = FindQuestTalk(*npc))
        return TellAboutQuest(*lines, &NpcTalkUIContainer::NPCTalkEnd_To_Server);
    // No receiver is passed, so nothing follows a greeting. In particular,
    // NormalNpcTalk_ConfirmRecive isn't called, and no blessing is requested.
    if (const int greeting = npc->Greeting(false); greeting != 0) return box.NpcTalkStart_Many({greeting}, nullptr);
    constexpr int LastOfPlainTalks = 10000;
    for (const auto& [index, line] : TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo) {
        // Index 10000 itself still counts as a plain talk, while 10001 is passed over.
        if (index > LastOfPlainTalks || line->iNPCTalk_NpcIndex != npcIndex) continue;
        return box.NpcTalkStart(
            0, index, [npcIndex, npcFUnique] { Windows().NormalNpcTalk_ConfirmRecive(npcIndex, npcFUnique); });
    }
}
void NpcTalk::Daily_NPCTalk(int npcIndex) {
    const _TextData_NPCInfo_New* npc = FindNpc(npcIndex);
    // Only quest lines count here. Without them nothing is said, not even a greeting.
    if (const List<int>* lines = npc ? FindQuestTalk(*npc) : nullptr)
        TellAboutQuest(*lines, &NpcTalkUIContainer::Daily_NPCTalkEnd_To_Server);
}
// Some NPCs give a blessing after their talk.
void NpcTalk::NormalNpcTalk_ConfirmRecive(int iTempNpcID, uint32_t npcFUnique) {
    // Tested anew, because time has passed during the talk and the NPC may have left the field
    // meanwhile.
    const _TextData_NPCInfo_New* npc = FindNpc(iTempNpcID);
    if (npc && IsInField(npcFUnique) && npc->iNPC_Function == ToInt(Function::EventBuff))
        Game().networkMain->NpcBuff(iTempNpcID, npcFUnique);
}

// --- Older functions

// These are numbers in the column "function" of Harvolen_NPCInfo. Only teachers come here (Offers::AddTeacher); nothing
// asks for the other branches.
void NpcTalk::FunctionNpcAction(const _TextData_NPCInfo_New* npcInfo, uint32_t npcFUnique) {
    enum OlderFunction : int { LastShop = 9, LastTeacher = 19, Restorer = 20, Storage = 100, Talk = 101 };
    const int function = npcInfo->iNPC_Function;
    if (function <= 0) return;
    // The ranges build on the order of these tests: 1 to 9 open a store, 10 to 19 the skill
    // window. Moving the second test up would send the shops there too.
    if (function <= LastShop) return Windows().UIOpen_Store(npcFUnique, npcInfo->iNPC_Index);
    if (function <= LastTeacher) return Windows().UIOpen(enum_UICon::UICon_Skill);
    switch (function) {
    case Restorer: return Windows().UIOpen(enum_UICon::UICon_Restore);
    case Storage: return Windows().UIOpen(enum_UICon::UICon_Storage);
    case Talk: return NormalNpcTalk(npcInfo->iNPC_Index, npcFUnique);
    default: return;
    }
}

void NpcTalk::AutoClickNpc(int index) {
    // The setting is tested once, before the gauge starts. The search for the NPC begins only
    // after it.
    if (Game().bautoQuest)
        UIManager::instance->BaseScreenUI_->StartAutoQuestGuage_BaseScreenUI([index] { Windows().FindNPC(index); });
}
