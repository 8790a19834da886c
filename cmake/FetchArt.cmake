# Installs the npm packages named in FROM/package.json into the current folder, unless exactly these are there already.
# npm keeps what it once fetched, so that a new build folder needs no network.
file(SHA256 ${FROM}/package-lock.json wanted)
set(mark node_modules/whole) # written last: without it the folder may be half full
if(EXISTS ${mark})
  file(READ ${mark} present)
endif()
if(NOT present STREQUAL wanted)
  message(NOTICE "Fetching pictures and fonts (30 MB, only once)")
  file(REMOVE ${mark})
  file(COPY ${FROM}/package.json ${FROM}/package-lock.json DESTINATION .)
  execute_process(COMMAND npm ci --ignore-scripts --prefer-offline --no-audit --no-fund --loglevel=error
    --fetch-retry-mintimeout=2000 --fetch-retry-factor=3 # a missing network shows after seconds, not a minute
    RESULT_VARIABLE failed)
  if(failed)
    message(FATAL_ERROR "Pictures and fonts are missing (npm: ${failed}). Is there a network?")
  endif()
  file(WRITE ${mark} ${wanted})
endif()
