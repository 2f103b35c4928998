// Skills that the own character can learn.
#pragma once

#include "engine/Containers.h"

enum class SkillLack;

namespace Learnable {
SkillLack LackFor(int skill); // what he lacks for it beside the price and the book, see protocol/SkillTerms.h
} // namespace Learnable
