/*
 * Finds the monsters' level for a floor and reads the recommended power from it; a floor without a
 * level gives 0.
 */
#include "game/state/DungeonLevels.h"

#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

int DungeonLevels::PowerFor(Enum_DungeonType type, int dungeon, int floor) const {
    const auto found = Levels.find({type, dungeon, floor});
    return found == Levels.end() ? 0
                                 : TextDataHolder::GetTextData_SpecialDungeonInfo().RecommendedPowerAt(found->second);
}
