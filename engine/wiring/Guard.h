// Every call from the engine into game code goes through guard(): a fault costs one log line, never the frame.
#pragma once
#include <exception>

class QObject;
struct QMetaObject;

void reportFault(const char* who, const char* where, const char* what);

// An object's C++ class: templates that declare properties put passing classes of their own on top.
const QMetaObject* writtenClass(const QObject* object);

// `who` is the class whose code is called, where the engine knows it.
template <class F> bool guard(const char* who, const char* where, F&& f)
{
    try {
        f();
        return true;
    } catch (const std::exception& e) {
        reportFault(who, where, e.what());
    } catch (...) {
        reportFault(who, where, "unknown exception");
    }
    return false;
}

template <class F> bool guard(const char* where, F&& f) { return guard("", where, f); }
