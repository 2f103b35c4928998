// The names of a clan and of its master, and its grade, as all windows and messages write them. Its mark is drawn by
// game/ClanMark.h.
//
//     Text_Owner->SetText(ClanText(owner, NoneText));
#pragma once

#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"

inline std::string ClanText(std::string_view name, const char* none = "") { // none: what stands there without a clan
    return name.empty() ? none : TypedText(name);
}
inline std::string MasterText(std::string_view name) { // the clan's master, wherever he is named as such
    return PlayerText(name);
}
inline std::string ClanGradeText(int grade) { // "3": a clan's grade, or the one that something asks for
    return std::to_string(grade);
}
inline std::string ClanGradeInText(int grade) { // "3등급": the same in sentences, and where no label stands before it
    return ClanGradeText(grade) + Words("ListItem_Munpa_Raid.Setting.44.62");
}
