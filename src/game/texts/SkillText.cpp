#include "game/texts/SkillText.h"

#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"

std::string SkillText(const std::string& name, int level, int added) {
    const std::string text = name + " " + LevelText(level);
    return added > 0 ? text + TextColours::RichTextColor(TextColours::Gained, fmt::format("(+{})", added)) : text;
}
