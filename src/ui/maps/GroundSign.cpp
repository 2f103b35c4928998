/*
 * Writes the name and level of a hunting ground's first floor on a label when the sign is enabled.
 * If the table has no floor for Ground, the label stays as it is.
 */
#include "ui/maps/GroundSign.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

COMPONENT(GroundSign, Component, FIELDS(Ground), ACTIONS())

void GroundSign::Enabled() {
    if (const auto* ground = TextDataHolder::GetTextData_SpecialDungeonInfo().FirstFloorOf(Ground))
        WriteText(Object().GetComponentInChildren<Text>(true),
                  ground->strDungeon_MapName + " " + LevelOfPlaceText(ground->iDungeon_LimitLevel, PlaceLevel::Alone));
}
