// The pictures of skills, buffs, people and places, as all lists, windows and cells show them. Those of items have
// icons with marks (ui/items/).
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class Image;
class ShownEffect;
class Text;
class _TextData_SKillInfo_New;
class _TextData_WarpInfo;
struct BuffPicture;
enum class AtlasType : int32_t;

void ShowSkillPicture(const Ref<Image>& picture, int skill); // at its first level; does nothing for an unknown skill
void ShowSkillPicture(const Ref<Image>& picture, const _TextData_SKillInfo_New& skill);

// The icon of a buff. Whatever is on somebody comes with its whole record, which also knows whether it harms; a clan's
// techniques and buffs are only pictures.
void DrawBuffIcon(const Ref<Image>& icon, ShownEffect& effect);
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture);

// A monster, or somebody in the village. own: the picture that the table of the window gives him there; "0" for none.
// Nothing changes for somebody unknown.
void ShowNpcPicture(const Ref<Image>& picture, int npc, AtlasType atlas, const std::string& own = "0");

// A place to which the player can be led, with its name.
void ShowWarpPlace(const _TextData_WarpInfo& warp, const Ref<Image>& picture, const Ref<Text>& name);
