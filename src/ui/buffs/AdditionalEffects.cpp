#include "ui/buffs/AdditionalEffects.h"

#include "engine/DateTime.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/EventValues.h"
#include "game/records/Skills.h"
#include "protocol/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/combat/TextData_AddEffectInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "ui/clans/Armories.h"
#include "ui/stones/UICon_Gem.h"

using enum enum_AddEffectType;

namespace {
template <typename Entries>
bool HasOtherThanZero(const Entries& entries) {
    return std::any_of(entries.begin(), entries.end(), [](const auto& entry) { return entry != 0; });
}

bool HasClanBuff() {
    return std::ranges::any_of(Game().dicMunpaBuff.Values(), [](const auto& buff) {
        return buff->i32BuffLevel != 0 && AdditionalEffects::IsClanBuffOn(buff->iIndex);
    });
}

bool IsTodaysBuffOn() {
    const auto& buffs = Game().list_Event_Buff;
    return Game().dic_Event.Contains(enum_EventData::TodaysBuff) &&
           std::any_of(buffs.begin(), buffs.end(),
                       [](const auto& buff) { return AdditionalEffects::HoldsNow({*buff}); });
}

bool HasTabletCollection() {
    const auto& rows = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo;
    for (const auto& [index, count] : Game().dicMapae_CollectionData)
        if (const _TextData_MapaeCollectionInfo* row = rows.Get(index);
            row && count >= row->iMapaeCollection_Condition[0])
            return true;
    return false;
}

bool HasSoulFire() {
    const PlayData& own = *Game()._PlayData;
    return own._SoulFireOn &&
           std::any_of(own._SoulFireList.begin(), own._SoulFireList.end(), [](int level) { return level > 0; });
}

bool HasClanArmory() {
    for (int i = 0; i < Armories::Known().Count(); ++i)
        if (Armories::IsOpened(i)) return true;
    return false;
}

bool IsInTable(enum_AddEffectType type) {
    return TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.Contains(ToInt(type));
}
} // namespace

namespace AdditionalEffects {

bool IsClanBuffOn(int buff) {
    return Game()._Dic_MunpaBuffActive.Get(buff, 1) != 0;
}
bool HoldsNow(const BonusOfToday& bonus) {
    const auto hour = static_cast<uint32_t>(Game().LocalNow().Hour());
    return hour >= bonus.FromHour && hour < bonus.ToHour;
}

bool IsActive(enum_AddEffectType type) {
    const GameMain& game = Game();
    if (!IsInTable(type)) return false;
    switch (type) {
    case MunpaBuff: return HasClanBuff();
    case EventBuff: return IsTodaysBuffOn();
    case ItemDogamBuff: return !TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys.Empty();
    case ItemCollectionBuff: return !game.listSuJibAttain.Empty();
    case TransformCollectionBuff: return !game.listTransform_SuJibAttain.Empty();
    case SinsuCollectionBuff: return !game.listSinSu_SuJibAttain.Empty();
    case MapaeBuff: return HasOtherThanZero(game.listMapae_RegistData);
    case MapaeCollectionBuff: return HasTabletCollection();
    case ZodiacBuff: return HasOtherThanZero(game.List_Zodiac_RegistData);
    case GemBuff: return !UICon_Gem::GetEquipStatStr(true, true).empty(); // the stats of the gems, and of their sets
    case RelicBuff: return !game.dicRelicParts_HoldData.Empty();
    case SoulfireBuff: return HasSoulFire();
    case FortuneBuff: return game._bFortuneConfirm;
    case RecordBuff: return !TextDataHolder::GetTextData_RecordPieceInfo().dic_RecordAbilitys.Empty();
    case ZodiacSoltBuff: return HasOtherThanZero(game.Zodiac_SlotData);
    case GuildArmoryBuff: return HasClanArmory();
    case MeditationBUff: return HasOtherThanZero(game.Dic_MeditationStep.Values());
    case MonsterBuff: break; // never listed
    }
    return false;
}

// The dots don't follow IsActive. They also appear for a clan buff without a level, for today's bonus outside its
// hours, and for tablets that are in no slot; and the sources that aren't named here never light them.
bool IsAnyHeld() {
    const GameMain& game = Game();
    if (ComesFromAnySkill()) return true;
    if (IsInTable(MunpaBuff) && !game.dicMunpaBuff.Empty() && HasOtherThanZero(game._Dic_MunpaBuffActive.Values()))
        return true;
    if (IsInTable(EventBuff) && game.dic_Event.Contains(enum_EventData::TodaysBuff)) return true;
    if (IsInTable(MapaeBuff) && !game.dicMapae_HoldData.Empty()) return true;
    for (enum_AddEffectType type : {ItemDogamBuff, ItemCollectionBuff, TransformCollectionBuff, SinsuCollectionBuff,
                                    MapaeCollectionBuff, RelicBuff, SoulfireBuff, FortuneBuff})
        if (IsActive(type)) return true;
    return false;
}

bool ComesFrom(const SkillData& skill) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill.iSkillIndex);
    const bool isRaised = skill.iSkillLevel + skill.iSkillAddLevel > 0; // a skill without points has no effect yet
    return row && ((row->_SkillDetailType == SkillType_New::Passive && isRaised) || skill.iSkillProficiencyLevel >= 1);
}
bool ComesFromAnySkill() {
    for (const auto& [index, skill] : Game().holdSkill)
        if (ComesFrom(*skill)) return true;
    return false;
}

} // namespace AdditionalEffects
