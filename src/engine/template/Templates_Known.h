// What has been told about templates, for the file that builds them.
#pragma once

#include "engine/template/Templates.h"

// Not one that it has from its base.
bool HasLayoutOfItsOwn(const std::string& name);
// That of the class or of its nearest base that has one; null without.
const Templates::Maker* MakerOf(const ClassInfo& type);
