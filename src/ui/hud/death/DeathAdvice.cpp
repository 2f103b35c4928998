/*
 * Picks one hint about the healing potion that is set in mainHpIndex, by how many of it the player
 * holds and whether it is drunk automatically. None held, or the automatic use off, gives a plain
 * hint. Otherwise TellOfStrongerThan looks for a better potion to name.
 */
#include "ui/hud/death/DeathAdvice.h"

#include "engine/Numbers.h"
#include "game/Settings.h"
#include "game/rules/PotionRules.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

// The player drank a weak potion and had a stronger one: tells him so.
static std::string TellOfStrongerThan(const _TextData_ItemInfo_New& drunk) {
    const auto* stronger = TextDataHolder::GetTextData_ItemInfo().Find(StrongerThan(drunk.iItem_Index));
    if (!stronger) return "";
    const int count = Game().GetInvenItemCount(stronger->iItem_Index);
    return GameMain::GetTranslationFile("UI.DEATH.WEAK_POTION", List<std::string>{"<ITEM>", "<COUNT>", "<WEAK>"},
                                        {stronger->NameInText(), PiecesInText(count), drunk.NameInText()});
}
std::string AdviceAfterDeath() {
    const auto* potion = TextDataHolder::GetTextData_ItemInfo().Find(Game().mainHpIndex);
    // With no such potion in the table, or where it can't be drunk, a hint about it would be of no
    // use.
    if (!potion || !WhyNotDrinkHere(Game().mainHpIndex).empty()) return "";
    const int count = Game().GetInvenItemCount(Game().mainHpIndex);
    if (count > 0 && Settings::Convenience_HpPotionAutoUse.IsOn()) return TellOfStrongerThan(*potion);
    // 3 held with the automatic use off gives POTIONS_OFF; 0 held gives NO_POTIONS, whatever the
    // setting is.
    return GameMain::GetTranslationFile(count > 0 ? "UI.DEATH.POTIONS_OFF" : "UI.DEATH.NO_POTIONS",
                                        List<std::string>{"<ITEM>", "<COUNT>"},
                                        {potion->NameInText(), PiecesInText(count)});
}
