// Which clan holds a castle, in all windows that tell it: its name and its mark; and the picture of the castle.
#pragma once

#include "engine/Ref.h"
#include "game/texts/Words.h"

class Image;
class Text;
class _TextData_CastleInfo;
class _TextData_CastleInfo_New;
struct class_CastleInfo;
struct stCastleSaveInfo;

// none: what stands there while nobody holds the castle. Two pictures make the mark; the older windows have only one.
void ShowCastleOwner(const stCastleSaveInfo& castle, const Ref<Text>& clan, const Ref<Image>& symbol,
                     const Ref<Image>& background, const char* none = NoneText);
void ShowCastleOwner(const class_CastleInfo& castle, const Ref<Text>& clan, const Ref<Image>& mark,
                     const char* none = NoneText);

void ShowCastlePicture(const Ref<Image>& picture, const _TextData_CastleInfo_New& castle);
void ShowCastlePicture(const Ref<Image>& picture, const _TextData_CastleInfo& castle); // in the older windows
