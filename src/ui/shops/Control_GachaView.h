// The cash shop's own panel with all that a draw can bring, and how likely it is.
#pragma once

#include "ui/draws/UICon_Confirm_GachaProb.h"

class Control_GachaView : public UICon_Confirm_GachaProb {};
