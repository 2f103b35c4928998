/*
 * Keeps a mark on the minimap for characters that give a reason for one. RefleshCharacter asks
 * CheckNeedCharcter for the reasons, a set of bits, and then either returns the mark to
 * Pool_MapObj or takes one from there and fits it to the picture. Dic_Npc_Obj ties the marks to
 * their characters by unique, so a character has at most one. Apart from this, a click turns the
 * place of the own character into a link for the chat.
 */
#include "map/MiniMap.h"

#include "engine/ui/RectTransform.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MiniMapMark.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MiniMap, Component, FIELDS(Template, Template_Parent, Rect_MiniMap), ACTIONS(Click_RegistHrfCurPosTP))

namespace {
constexpr Vector2 MarkSize{10, 10}; // as it is seen, whatever the scale of the picture

uint32_t ReasonsOf(NPC& npc) {
    const _TextData_NPCInfo_New* row =
        npc.npcInfo ? TextDataHolder::GetTextData_NPCInfo().Find(npc.npcInfo->Index) : nullptr;
    // A missing row ends the check before the quest is looked at, so even a quest target gets no
    // mark without one.
    if (!row) return MiniMap::NoMark;
    uint32_t reasons = MiniMap::NoMark;
    // The reasons add up: a quest target of type 7 carries both QuestTarget and Boss.
    if (npc.CheckMainQuestTarget_New()) reasons |= MiniMap::QuestTarget;
    if (row->iNPC_Function != 0 && row->iNPC_Function != 101) reasons |= MiniMap::HasFunction;
    if (row->iNPC_Type == 6) reasons |= MiniMap::Monster;
    if (row->iNPC_Type == 7) reasons |= MiniMap::Boss;
    if (row->iNPC_Index >= 994 && row->iNPC_Index <= 997) reasons |= MiniMap::OrangeNpc;
    if (row->iNPC_Index >= 990 && row->iNPC_Index <= 993) reasons |= MiniMap::GreenNpc;
    if (row->iNPC_Index == 998) reasons |= MiniMap::YellowNpc;
    return reasons;
}
// 0 means no clan, and is also the answer for a null player.
uint32_t ClanOf(const Ref<PC>& player) {
    return player && player->munpaInfo ? player->munpaInfo->MunpaUnique : 0;
}
uint32_t ReasonsOf(PC& player) {
    uint32_t reasons = MiniMap::NoMark;
    const uint32_t ownClan = ClanOf(Game()._FieldObjectManage->GetMyPC());
    // Two players without a clan aren't clanmates, though both have 0. The test for ownClan == 0
    // therefore comes before the comparison.
    if (!Game().CheckPartyFieldUnique(player.unique) && player.tendecy == 7 &&
        (ownClan == 0 || ownClan != ClanOf(&player)))
        reasons |= MiniMap::Killer;
    if (player.isCastleOutSide && IsOnCastleMap()) reasons |= MiniMap::CastleOutsider;
    // Both ends of the range count, and several of these buffs still set just one bit.
    for (int buff = 1201; buff <= 1208; ++buff)
        if (player.dicApplyBuff.Contains(buff)) reasons |= MiniMap::Occupier;
    return reasons;
}
} // namespace

uint32_t MiniMap::CheckNeedCharcter(const Ref<Character>& character) {
    // A character that is no longer in liveFieldDic has no reasons left, so refreshing it takes
    // its mark away.
    if (!character || !Game()._FieldObjectManage->liveFieldDic.Contains(character->unique)) return NoMark;
    // The type is tested as well as the class. A character of type YOU passes neither this test
    // nor the next and ends with NoMark.
    if (const Ref<NPC> npc = character.As<NPC>(); npc && npc->myType == CharacterType::NPC) return ReasonsOf(*npc);
    if (const Ref<PC> player = character.As<PC>(); player && player->myType == CharacterType::PC)
        return ReasonsOf(*player);
    return NoMark;
}

void MiniMap::RefleshCharacter(const Ref<Character>& character) {
    if (CheckNeedCharcter(character) == NoMark) return RemoveCharacter(character);
    if (!Template || !Rect_MiniMap) return;
    Ref<Object_On_MiniMap_Base> mark = Dic_Npc_Obj.Get(character->unique);
    // Only a new mark is given a place here. One that exists just gets its size and character
    // again.
    if (!mark) {
        if (!Pool_MapObj) Pool_MapObj.emplace(Template);
        mark = Pool_MapObj->GetItem();
        mark->Object().SetParent(&Rect_MiniMap->Object());
        if (const std::shared_ptr<MapInfo> map = CurrentMap()) {
            const int number = Game().MyMapNum;
            // Has guards the lookup; a number without an entry gives the group -1.
            const GroupPicture picture(*map, map->InnerMapInfo_.Has(number) ? map->InnerMapInfo_[number].i_Group : -1);
            mark->Object().Rectangle()->SetAnchoredPosition(
                picture.PlaceOf(character->finaltilexy, Rect_MiniMap->MeasuredSize()));
        }
        Dic_Npc_Obj.Set(character->unique, mark);
    }
    // Dividing by the scale of the picture cancels it out: at a scale of 2 the mark is made 5 wide
    // and is seen 10 wide.
    const Vector3& scale = Rect_MiniMap->Object().LocalScale();
    mark->SizeInit({MarkSize.X / scale.X, MarkSize.Y / scale.Y});
    mark->SetCharacter(character);
}

// True goes through the whole field and can find characters that have no mark yet; false only
// renews the marks that exist. Either way the characters are gathered first, because
// RefleshCharacter adds to and removes from Dic_Npc_Obj, which must not happen while a loop runs
// over it.
void MiniMap::RefleshCharacter_All(bool CheckAllOfCharacterOnView) {
    List<Ref<Character>> characters;
    if (CheckAllOfCharacterOnView) {
        for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
            if (const Ref<Character> character = object.As<Character>();
                character && character->myType != CharacterType::YOU)
                characters.Add(character);
    } else {
        for (const auto& [unique, mark] : Dic_Npc_Obj)
            if (mark && mark->_Character_Target) characters.Add(mark->_Character_Target);
    }
    for (const Ref<Character>& character : characters) RefleshCharacter(character);
}

void MiniMap::RemoveCharacter(const Ref<Character>& character) {
    // A null character or one without a mark is simply ignored, so callers needn't check.
    const Ref<Object_On_MiniMap_Base> mark = character ? Dic_Npc_Obj.Get(character->unique) : nullptr;
    if (!mark) return;
    // The mark leaves the picture before it goes back to the pool. The pool exists by now, since
    // RefleshCharacter creates it before it stores a mark.
    mark->Object().SetParent(Template_Parent);
    Pool_MapObj->PoolItem(mark);
    Dic_Npc_Obj.Remove(character->unique);
}

int MiniMap::GetMyMapNum(int x, int y, int mapSize) {
    // Results outside 0 to 15 move to the nearer end: -1 becomes 0, and 17 becomes 15.
    return std::clamp(GameMain::GetMapNumber(x, y, mapSize), 0, 15);
}

void MiniMap::Click_RegistHrfCurPosTP() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!own || !map) return;
    const auto link = std::make_shared<Chat_Hrf_Data_PCWarp>(static_cast<uint32_t>(own->curtilexy.X),
                                                             static_cast<uint32_t>(own->curtilexy.Y), own->GetName(),
                                                             static_cast<uint32_t>(map->Index), "", true);
    UIManager& windows = *UIManager::instance;
    // The place is checked before anything opens. An open chat window receives the link directly;
    // otherwise UIOpen_Chat_HrefLink gets it.
    if (!link->IsCanWarpPlace())
        SimpleAlarmManager::Toast(GameMain::GetTranslationFile("UI.MINIMAP.ERROR.MSG.1"));
    else if (windows.CheckUIActive(enum_UICon::UICon_Chat))
        windows.Find<UICon_Chat>(enum_UICon::UICon_Chat)->RegistHrf(link);
    else
        windows.UIOpen_Chat_HrefLink(link);
}
