// The name on a tile of a book, at the foot of its picture.
#pragma once

#include "engine/Ref.h"

#include <string>

class Text;

// A name with more lines begins higher up, and one with three lines has smaller letters.
void WriteTileName(const Ref<Text>& label, const std::string& name);
