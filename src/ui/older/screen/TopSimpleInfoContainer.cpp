/*
 * Fills the small bar with the player's standing, attack and defences. The class decides through
 * OwnFighting which names, icon and attack value apply; the standing and the defences don't depend
 * on it. Names and values are filled by separate calls, so a change of class needs both.
 */
#include "ui/older/screen/TopSimpleInfoContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "protocol/JobChangeOptions.h"
#include "protocol/enums/GameState.h"
#include "ui/framework/UIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(TopSimpleInfoContainer, Component, FIELDS(Text_Explain, Text_Stat, Image_Icon_Att), ACTIONS(ClickExplain))

namespace {
// The kind of attack that a class has: the text with the names under the five values, its icon and its stat.
struct Fighting {
    // Names is a key for Words, not the text itself.
    const char *Names, *Icon;
    BALANCE_POWER_PARTS32 Attack;
};
// Points to one of three static entries, so the result stays valid. It is null without a character
// or for a class without an attack, and callers must check that.
const Fighting* OwnFighting() {
    static const Fighting magic{"TopSimpleInfoContainer.SetSimpleInfo_Tendency.32.41", "Icon_AK_Magic",
                                BALANCE_POWER_PARTS32::MAGIC_ATTACK_POWER};
    static const Fighting melee{"TopSimpleInfoContainer.SetSimpleInfo_Tendency.22.41", "Icon_AK_Melee",
                                BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER};
    static const Fighting range{"TopSimpleInfoContainer.SetSimpleInfo_Tendency.26.41", "Icon_AK_Range",
                                BALANCE_POWER_PARTS32::RANGED_ATTACK_POWER};
    const Ref<PC> me = OwnCharacter();
    if (!me) return nullptr;
    switch (JobChangeOptions::GetAttackType(me->Job())) {
    case JobChangeOptions::Sorcery: return &magic;
    case JobChangeOptions::Melee: return &melee;
    case JobChangeOptions::Ranged: return &range;
    case JobChangeOptions::NoAttack: break;
    }
    return nullptr;
}
// The five names stand in one text, with two or more blanks between them. A single blank may belong to a name.
List<std::string> NamesIn(const std::string& text) {
    List<std::string> names;
    // "Rank  Fire Power   Guard" gives "Rank", "Fire Power" and " Guard", whose leftover blank
    // Trim removes. Four blanks in a row leave an empty part, which is dropped.
    for (const std::string& name : Split(text, "  ", EmptyParts::Drop)) names.Add(Trim(name));
    return names;
}
} // namespace

void TopSimpleInfoContainer::SetSimpleInfo_Tendency() {
    if (const Fighting* own = OwnFighting()) {
        const List<std::string> names = NamesIn(Words(own->Names));
        // A translation may hold more or fewer names than there are fields. Surplus names are
        // ignored, and surplus fields keep their text.
        for (int i = 0; i < std::min(names.Count(), Text_Explain.Count()); ++i) Text_Explain[i]->SetText(names[i]);
        Image_Icon_Att->SetSprite(UIManager::instance->GetSprite(own->Icon, AtlasType::BundleIconAtlas));
    }
    const int standing = Game().Tendency();
    // Place serves as the index, so the layout must list the values in exactly that order.
    Text_Stat[Standing]->SetText(PkGrades::HyulgaekGrade(standing));
    Text_Stat[Standing]->SetColor(MainUIContainer::GetTendencyColor(standing));
}

void TopSimpleInfoContainer::ClickExplain() {
    // Each name is flipped by its own state, not by a common one.
    for (const Ref<Text>& name : Text_Explain) ShowPart(name, !IsShown(name));
}

void TopSimpleInfoContainer::SetSimpleInfo_Stat() {
    using enum BALANCE_POWER_PARTS32;
    const auto show = [this](Place place, BALANCE_POWER_PARTS32 part) {
        Text_Stat[place]->SetText(StatNumber(Game()._PlayData->_Stat.GetStat32(part)));
    };
    // The first Attack is the place in the bar, the second the stat to read. Without a known kind
    // of attack the old value stays.
    if (const Fighting* own = OwnFighting()) show(Attack, own->Attack);
    show(AgainstMelee, MELEE_ATTACK_DEFENSE);
    show(AgainstRange, RANGED_ATTACK_DEFENSE);
    show(AgainstMagic, MAGIC_ATTACK_DEFENSE);
}
