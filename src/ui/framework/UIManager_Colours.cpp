// The palette of named text colours, and colour tags.
#include "ui/framework/UIManager.h"

#include "engine/ui/Text.h"
#include "game/enums/Interface.h"

namespace {
// By enum_TextColor; what lies behind is white.
constexpr std::array<const char*, 41> palette{
    "#FFFFFF", "#FF0000", "#F1C77E", "#5AFF32", "#989898", "#85e2ff", "#FF46B4", "#8C8C8C", "#00FBFF",
    "#FF0000", "#BE3CFF", "#FCCB48", "#5EB4E5", "#7641FF", "#000080", "#1e90ff", "#00bfff", "#FFFFFF",
    "#ff1493", "#dc143c", "#8b0000", "#8b0000", "#FF9425", "#F7F120", "#79DEFF", "#3951D4", "#FFF019",
    "#FF3C37", "#1E73FF", "#DC6400", "#7A55FF", "#7A55FF", "#7A55FF", "#7A55FF", "#FFC000", "#FFFFFF",
    "#00B050", "#0070C0", "#AC75D3", "#FF3B3B", "#D08E0F"};
} // namespace

std::string UIManager::Get_enum_TextColor(enum_TextColor color) {
    // The cast to unsigned turns a negative value into a huge index, so one comparison catches
    // both ends: -1 becomes 4294967295 and gives the first entry, white, as does 41.
    size_t index = static_cast<uint32_t>(color);
    return index < palette.size() ? palette[index] : palette[0];
}

enum_TextColor UIManager::Get_enum_TextColor_Rank(int Rank) {
    // Ranks 0 to 6 stand in a row in enum_TextColor, starting at Rank_0, so rank 3 is Rank_0 + 3.
    // Their order there must not change.
    if (Rank < 0 || Rank > 6) return enum_TextColor::Null;
    return static_cast<enum_TextColor>(static_cast<int>(enum_TextColor::Rank_0) + Rank);
}

enum_TextColor UIManager::Get_enum_TextColor_PkGrade(PK_GRADE e_PkGrade) {
    int grade = static_cast<int>(e_PkGrade);
    // The eight grades 0 to 7 are likewise counted on from PK_GRADE_SPECIAL_UHYUP, but a grade
    // outside them gives White instead of Null.
    if (grade < 0 || grade > 7) return enum_TextColor::White;
    return static_cast<enum_TextColor>(static_cast<int>(enum_TextColor::PK_GRADE_SPECIAL_UHYUP) + grade);
}

Color UIManager::GetColorByHexadecimal(const std::string& hexadecimalColor) {
    Color color;
    Color::TryParse(hexadecimalColor, color);
    return color;
}

void UIManager::SetTextColor(enum_TextColor textColor, const Ref<Text>& label) {
    label->SetColor(GetColorByHexadecimal(Get_enum_TextColor(textColor)));
}

std::string UIManager::RichTextColor(const std::string& ColorHexCode, const std::string& text) {
    // The colour code goes into the tag as it is given, with the leading # that the palette's
    // entries carry.
    return "<color=" + ColorHexCode + ">" + text + "</color>";
}
std::string UIManager::RichTextColor(enum_TextColor color, const std::string& text) {
    // A colour that the palette doesn't know still gets a tag, with white.
    return RichTextColor(Get_enum_TextColor(color), text);
}
