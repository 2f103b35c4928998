/*
 * Joins a line for the reason and a line for the end into one warning text; an empty reason gets a
 * word from the texts instead.
 */
#include "game/texts/BanText.h"

#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"

std::string BanText(const std::string& reason, const std::string& until) {
    const std::string why = reason.empty() ? Words("Data.Item.DetailType.ETC") : reason;
    return TextColours::WarningText(Words("SYSTEM.BAN.REASON") + why + "\n" +
                                    NamedText(Words("SYSTEM.BAN_RELESE_TIME"), until));
}
