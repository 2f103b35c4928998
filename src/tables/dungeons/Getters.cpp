/*
 * Gives access to the tables of daily dungeons, party dungeons and boss areas through the objects
 * that Held returns.
 */
#include "tables/TableReader.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_PartyDungeon.h"

TextData_DailyDungeon& TextDataHolder::GetTextData_DailyDungeon() {
    return Held<TextData_DailyDungeon>();
}
TextData_PartyDungeon& TextDataHolder::GetTextData_PartyDungeon() {
    return Held<TextData_PartyDungeon>();
}
TextData_BossArea& TextDataHolder::GetTextData_BossArea() {
    return Held<TextData_BossArea>();
}
