// How the marks of clans look: a symbol on a border, or a picture of the clan's own from the web service. Windows show
// the mark of a clan by PlayerLists::ShowClanMark, the field by SocialRules::SetMunpaIcon. The functions here are parts
// of that, and for the pages where a mark is chosen.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;
struct stMunpaSymbolInfo;

namespace ClanMark {
Color ColorOf(int index);
// The name of the picture where only one fits, which has the whole mark if it can. mark: a symbol, or a NumberOfMark
// (ClanMarks.h).
std::string SymbolPicture(int mark);
// A clan's own picture nearly fills the frame, while a symbol leaves room for the border.
void Fit(const Ref<Image>& symbol, const Ref<Image>& background, bool isOwnPicture);
void DrawPreset(const stMunpaSymbolInfo& mark, const Ref<Image>& symbol, const Ref<Image>& background);
} // namespace ClanMark
