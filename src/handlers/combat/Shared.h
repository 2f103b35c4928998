// What the handlers of combat reach often.
#pragma once

class TextData_SKillInfo;

constexpr float LogoutHold = 10; // seconds in which a fighter can't leave

const TextData_SKillInfo& Skills();
