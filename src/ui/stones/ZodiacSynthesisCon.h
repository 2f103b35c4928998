// Stands with the rest of its window.
#pragma once

#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
