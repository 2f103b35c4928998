/*
 * Turns the stored records of the player's clones into names, times, role pictures and bars, so
 * that the windows show them alike. Records are looked up by slot in the game's dictionary, and
 * the functions that take a record need the caller to have checked it for null. Nothing here
 * changes a record.
 */
#include "ui/clones/Clones.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/framework/UIManager.h"
#include "world/LifeBars.h"

std::shared_ptr<CloneInfo> Clones::At(int slot) {
    return Game()._Dic_CloneInfo.Get(slot);
}
std::string Clones::NameText(int slot) {
    const std::shared_ptr<CloneInfo> clone = At(slot);
    return clone ? PlayerText(clone->strCloneName)
                 : ReplaceAll(Words("UI.CLONE.SUB_TAB"), "<INDEX>", std::to_string(slot + 1));
}
uint32_t Clones::EndsAt(const CloneInfo& clone) {
    // A cool-down time wins over the end of the stay: with 500 and 300 the result is 500, with 0
    // and 300 it is 300.
    return static_cast<uint32_t>(clone.i32SummonCoolTimestamp >= 1 ? clone.i32SummonCoolTimestamp
                                                                   : clone.i32SummonEndTimestamp);
}
bool Clones::IsHunting(const CloneInfo& clone) {
    return clone.eCloneSummonState == ENUM_CLONE_SUMMON_STATE::ENUM_CLONE_SUMMON_STATE_AUTO_HUNT;
}
bool Clones::Rests(const CloneInfo& clone) {
    // A cool-down time that has passed is still above 0, so the clock must be asked too.
    return clone.i32SummonCoolTimestamp > 0 && Game().GetTImestampNowRealTime() < EndsAt(clone);
}
void Clones::ShowRole(int role, const Ref<Image>& picture, const Ref<Text>& name) {
    struct RoleLook {
        int Role;
        const char *Icon, *Name;
    };
    static constexpr RoleLook looks[]{
        {CloneRole::Hunts, "DecoyHuntingIcon", "UI.CLONE.POSITION_HUNT"},
        {CloneRole::FightsPlayers, "DecoyPKIcon", "UI.CLONE.POSITION_PK"},
        {CloneRole::Defends, "DecoyShiedIcon", "UI.CLONE.POSITION_DEFENCE"},
    };
    static_assert(std::size(looks) == CloneRole::Last, "each role has a look");
    const RoleLook* look = std::ranges::find(looks, role, &RoleLook::Role);
    // A role without an entry in the table leaves picture and label as they were.
    if (look == std::end(looks)) return;
    picture->SetSprite(UIManager::instance->GetSprite(look->Icon, AtlasType::BundleUIAtlas));
    WriteText(name, Words(look->Name));
}
static float PartOfClone(int now, int most) {
    // A maximum below 1 gives a full bar and avoids dividing by zero. The casts keep the fraction:
    // 50 of 200 gives 0.25, where whole numbers would give 0.
    return most < 1 ? 1 : static_cast<float>(now) / static_cast<float>(most);
}
void Clones::ShowLife(const CloneInfo& clone, const Ref<Text>& label, const Ref<Image>& bar) {
    const bool isDead = clone.eCloneSummonState == ENUM_CLONE_SUMMON_STATE::ENUM_CLONE_SUMMON_STATE_DIE;
    // A dead clone shows 0 life, whatever its record still holds.
    const int life = isDead ? 0 : clone.i32CloneCurHP, most = clone.i32CloneMAXHP;
    label->SetText(LifeText(life, most));
    FillLifeBar(bar, PartOfClone(life, most));
}
void Clones::ShowEnergy(const CloneInfo& clone, const Ref<Text>& label, const Ref<Image>& bar) {
    label->SetText(LifeText(clone.i32CloneCurMP, clone.i32CloneMAXMP));
    FillEnergyBar(bar, PartOfClone(clone.i32CloneCurMP, clone.i32CloneMAXMP));
}
