// Names that parts of the older clan window carry. They do nothing by themselves.
#pragma once

#include "engine/Component.h"

class OlderClanPart : public Component {
protected:
    OlderClanPart() : Component(Steps::None) {}
};
class MunpaBuffUICon : public OlderClanPart {};
class MunpaMarkSelectContainer : public OlderClanPart {};
class MunpaQuest : public OlderClanPart {};
class MunpaUIContainer : public OlderClanPart {};
