// Buttons that show whether they can be pressed at the moment: lit and taking touches, or dark and taking none.
#pragma once

#include "engine/Ref.h"

class Button;
class Image;

void SetUsable(const Ref<Image>& button, bool isUsable);
void SetUsable(const Ref<Button>& button, bool isUsable);
