// The one instance of a class, made when it is first asked for. All of them stand in one list, so that a test can
// throw the whole game away and begin anew.
#pragma once
#include <functional>
#include <utility>

void listSingle(std::function<void()> destroy);
void renewSingles(); // destroys all, the youngest first; the next use makes a fresh one

template <class T> T& single()
{
    static T* one = nullptr;
    if (!one) {
        one = new T;
        listSingle([] { delete std::exchange(one, nullptr); });
    }
    return *one;
}
