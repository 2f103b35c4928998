// Draws the marks of clans: a symbol on a border, or a picture of the clan's own from the web service.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;
struct stMunpaSymbolInfo;

namespace ClanMark {
Color ColorOf(int index);
std::string SymbolPicture(int mark); // the name of the picture; mark: a symbol, or a NumberOfMark (ClanMarks.h)
// A clan's own picture nearly fills the frame, while a symbol leaves room for the border.
void Fit(const Ref<Image>& symbol, const Ref<Image>& background, bool isOwnPicture);
void DrawPreset(const stMunpaSymbolInfo& mark, const Ref<Image>& symbol, const Ref<Image>& background);
// Draws a clan's own picture if it was downloaded before. False if it wasn't.
bool DrawKnown(const std::string& name, const Ref<Image>& symbol, const Ref<Image>& background);
// Whether a text is safe as the name of a clan's picture. Names come from other players' data and become a part of a
// web address.
bool IsName(const std::string& name);
Routine Download(std::string name); // keeps the picture in Game().dic_CustomMark; a failure is logged
} // namespace ClanMark
