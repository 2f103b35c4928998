// The name on a tile of a book, at the foot of its picture.
#pragma once

#include "engine/Ref.h"

#include <string>

class Text;

void WriteTileName(const Ref<Text>& label, const std::string& name); // one of several lines stands higher, of three in smaller letters
