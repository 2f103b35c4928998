// Skills that the own character can learn, and where.
#pragma once

#include "engine/Containers.h"

enum class SkillLack;

namespace Learnable {
SkillLack LackFor(int skill); // what he lacks for it beside the price and the book, see protocol/SkillTerms.h
int WayTo(int skill);         // the warp to the teacher, or to the shop that sells the book; 0 if there is no way
} // namespace Learnable
