// The one instance of a class, made when it is first asked for. All of them stand in one list, so that a test can throw
// the whole game away and begin anew. A class's Instance() stands in its .cpp: whoever includes the header would
// compile the making of all its members, too.
#pragma once
#include <functional>

void listSingle(std::function<void()> destroy, bool first);
void renewSingles(); // destroys all, the youngest first; the next use makes a fresh one
int renewals();      // how often all were destroyed so far: each time another game begins

// `First`: destroyed before all others, because what it holds uses them to its end. That is the stage with its items.
template <class T, bool First = false> T& single()
{
    static T* one = nullptr;
    if (!one) {
        one = new T;
        const auto destroy = [] {
            delete one; // it may still be asked for meanwhile
            one = nullptr;
        };
        listSingle(destroy, First);
    }
    return *one;
}
