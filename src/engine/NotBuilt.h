// The body of an operation that others call and that isn't written yet: logs its name once.
#pragma once

void NotBuilt(const char* operation);
